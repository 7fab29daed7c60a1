namespace Wubbix.Look;

/// <summary>What moves in the face; data/face/rig.json tells what each number does. Of a pair, L is on the left of the screen and R follows it.</summary>
public enum FaceNumber
{
    X, Y, Turn, Squash, Breath,
    EyeL, EyeR, LidL, LidR, SquintL, SquintR, SlantL, SlantR, SqueezeL, SqueezeR,
    LookX, LookY, Cross, Iris, Pupil, Heart, Water,
    BrowL, BrowR, TiltL, TiltR,
    Blush, Heat, PuffL, PuffR,
    Mouth, MouthX, MouthY, Wide, Open, Smile, Round, Smirk, Wave, Tongue, Lick, LickX, Tooth, Teeth, Stains,
    Tear, Tears, Sweat, Spots, Foam, Bubble,
    Thermometer, Pacifier, Toothbrush, Prop,
    Hearts, Notes, Sparkles, Crumbs, Steam, Zeds, Run,
    Follow,
}
