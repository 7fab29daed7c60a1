namespace Wubbix.App;

/// <summary>Names every scene of the game, opens what lies over the pet and closes it.</summary>
public sealed partial class FlowManager
{
    public const string SCENE_LOADER = "QZ_Loader";
    public const string SCENE_INTRO = "QZ_Intro";
    public const string SCENE_MAIN = "QZ_Wubbix";
    public const string SCENE_PUFFERS = "QZ_PuffersGame";
    public const string SCENE_MEMORY = "QZ_MemoryGame";
    public const string SCENE_ZAZERE = "QZ_ZazereGame";
    public const string SCENE_PETJUMP = "QZ_PetjumpGame";
    public const string SCENE_MUNCHER = "QZ_MuncherGame";
    public const string SCENE_TILES_GAME = "QZ_SortingGame";
    public const string SCENE_SHEEPCOUNT = "QZ_SheepCount";
    public const string SCENE_STICKERSBOOK = "QZ_Stickers";
    public const string SCENE_FRUIT = "QZ_FruitGame";
    public const string SCENE_HITTHEMOLE = "QZ_HitTheMole";
    public const string SCENE_LUCKY_WHEEL = "QZ_LuckyWheel";
}
