import { Component } from '#engine'

/** What a view shows here and below is its world, not its controls: notices may lie on all of it but a `Face`. */
export class Scenery extends Component {}
