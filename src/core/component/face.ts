import { Component } from '#engine'

/** Here is somebody's face: no notice may lie on it. */
export class Face extends Component {}
