namespace Wubbix.Progress;

/// <summary>What the pet's rooms and menus gain on the way. The names are those of the milestone list.</summary>
public enum PimboFeatureType
{
    Pacifier = 0,
    SoapClean = 1,
    Toothbrush = 2,
    RhythmDance = 3,
    Microphone = 4,
    Blender = 5,
    Syringe = 6,
    Pill = 7,
    Minigame = 8,
    MinigameSkin = 9,
    PimboInLove = 10,
}
