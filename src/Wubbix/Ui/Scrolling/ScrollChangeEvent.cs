/*
 * Passes a page index to listeners of the scrolling components.
 */
namespace Wubbix.Ui;

public delegate void ScrollChangeEvent(int page);
