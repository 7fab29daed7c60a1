/*
 * Fixed colours for drawing code to share, and a rule that turns a level into one of them: below
 * .3 it is Tomato, from .3 up Marigold, so .3 itself doesn't warn.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The paper colours of the interface. A darker companion lies where the light doesn't reach.</summary>
public static class Palette
{
    /// <summary>
    /// Each number holds alpha, red, green and blue, a byte each: 0xFF4A2238 is red 0x4A, green
    /// 0x22, blue 0x38. The leading FF makes it opaque; with 00 there nothing would show.
    /// </summary>
    public static readonly SKColor Ink = new(0xFF4A2238);
    public static readonly SKColor Paper = new(0xFFFFFFFF);
    public static readonly SKColor Cream = new(0xFFFFF4E4), Sand = new(0xFFF7E0C6), DeepSand = new(0xFFE6C5A1);
    public static readonly SKColor Tomato = new(0xFFFF6B57), DeepTomato = new(0xFFE0453F);
    public static readonly SKColor Marigold = new(0xFFFFC83F), DeepMarigold = new(0xFFF5A01E);
    public static readonly SKColor Apricot = new(0xFFFF9F59), DeepApricot = new(0xFFEF7B36);
    public static readonly SKColor Rose = new(0xFFFF96AC), DeepRose = new(0xFFEF6C8D);
    public static readonly SKColor Plum = new(0xFF91507F), DeepPlum = new(0xFF6C3560);
    public static readonly SKColor Leaf = new(0xFFA3CF55), DeepLeaf = new(0xFF73A83E);
    public static readonly SKColor Biscuit = new(0xFFE0A064), DeepBiscuit = new(0xFFBF7442);
    public static readonly SKColor Cocoa = new(0xFF7A3F3B);
    public static readonly SKColor CoinTint = new(0xFFFFE7A6), FoodTint = new(0xFFFFD0C4), ColorTint = new(0xFFEBD5EA);
    public static readonly SKColor PaleInk = new(0xFFA98C79);

    /// <summary>A need or a gauge that runs low warns.</summary>
    public static SKColor ForLevel(float value) => value < .3f ? Tomato : Marigold;
}
