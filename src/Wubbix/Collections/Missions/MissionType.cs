namespace Wubbix.Collections;

/// <summary>What daily missions ask for. The member names are part of stored keys.</summary>
public enum MissionType
{
    CompleteAllMissions = 0,
    Login = 1,
    Play = 2,
    Play5 = 3,
    Record = 4,
    Jump = 5,
    Merge = 6,
    Dance = 7,
    Customize = 8,
    ChangeDeco = 9,
    ChangeAccessory = 10,
    ChangeColor = 11,
    ChangeProto = 12,
    EatFood = 13,
    BuyFood = 14,
    UseBlender = 15,
    CheckID = 16,
    GetSticker = 17,
    MunchTime = 18,
    FunnyFaces = 19,
    Zazere = 20,
    LinkNPop = 21,
    RuzorArizo = 22,
}
