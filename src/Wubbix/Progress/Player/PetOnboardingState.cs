namespace Wubbix.Progress;

/// <summary>How far the player has come in getting to know the pet.</summary>
public enum PetOnboardingState
{
    Start = 100,
    IntroStart = 110,
    IntroWaitKnock = 120,
    IntroWaitBox = 130,
    IntroSlimeAppear = 140,
    TouchForEyes = 200,
    TouchForMouth = 300,
    FirstPlay = 1000,
    FirstFeed = 1200,
    FirstWash = 1400,
    FirstSleep = 1600,
    FirstDress = 1800,
    Done = 9999,
}
