import { Component } from '#engine'

/** Here is somebody's face, or what they have left of their health: no notice may lie on it. */
export class Face extends Component {}
