import { Component } from '#engine'

/** Marks where a view keeps room for one notice at a time; elsewhere they would lie on what it celebrates. */
export class NoticeSlot extends Component {}
