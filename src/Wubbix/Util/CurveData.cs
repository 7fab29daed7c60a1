/*
 * Pairs a curve with the id that Curves looks it up by.
 */
namespace Wubbix.Util;

public sealed record CurveData(string Id, Curve Curve);
