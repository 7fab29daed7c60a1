using System.Globalization;
using Wubbix.Pet;

namespace Wubbix.Collections;

/// <summary>
/// What the player has won and is still being celebrated. A prize is kept here before its show begins and taken out in the
/// frame in which the player gets it; whatever is left when the game starts anew is handed over then.
/// </summary>
public static class Winnings
{
    /// <summary>For whoever has all stickers already.</summary>
    public const int CoinsForSticker = 500;

    private const string KEY = "Winnings";
    private const char Separator = '|';

    public static void Keep(Prize prize) => Write([.. Read(), prize]);

    /// <summary>True for whoever may hand it over now; false when the player has it already.</summary>
    public static bool Take(Prize prize)
    {
        var kept = Read();
        if (!kept.Remove(prize)) return false;
        Write(kept);
        return true;
    }

    /// <summary>Gives the player what is left of an earlier run.</summary>
    public static void HandOver()
    {
        foreach (var prize in Read()) HandOver(prize);
    }

    /// <summary>Gives a prize without any show, unless the player has it already. A chest opens as soon as the player is back with the pet.</summary>
    public static void HandOver(Prize prize)
    {
        if (prize.Kind == Prize.Sort.Chest)
        {
            Limelight.WhenFree(OpenWaitingChest);
            return;
        }
        if (prize == Prize.Sticker && MustStickerWait || !Take(prize)) return;
        switch (prize.Kind)
        {
            case Prize.Sort.Coins: UserData.Coins += int.Parse(prize.What, CultureInfo.InvariantCulture); break;
            case Prize.Sort.Element when CreateData.StringKeyToElement(prize.What) is { } element: Give(element); break;
            case Prize.Sort.Sticker when StickersCreateData.Instance.HasStickersToComplete(): StickerProgressData.PendingRecieveSticker = true; break;
            case Prize.Sort.Sticker: UserData.Coins += CoinsForSticker; break;
            case Prize.Sort.Spin: LuckyWheelManager.Instance.AddSpin(); break;
        }
    }

    /// <summary>Opens the book for a sticker that was won. False when none is left to win: the player gets coins for it.</summary>
    public static bool GiveSticker()
    {
        if (!StickersCreateData.Instance.HasStickersToComplete())
        {
            HandOver(Prize.Sticker);
            return false;
        }
        if (!MustStickerWait) Take(Prize.Sticker);
        StickersCreateData.Instance.GiveStickersGacha();
        return true;
    }

    /// <summary>Opens the book for a sticker that was won while another one waited, if there is one.</summary>
    public static void GiveNextSticker()
    {
        if (Read().Contains(Prize.Sticker)) GiveSticker();
    }

    public static void Give(CreateElement element)
    {
        if (!element.IsConsumable) element.AlbumUnlock();
        UserData.Instance.AddElementToInventory(element);
    }

    /// <summary>The book takes in one at a time. Others stay here until it has closed.</summary>
    private static bool MustStickerWait => StickerProgressData.PendingRecieveSticker && StickersCreateData.Instance.HasStickersToComplete();

    private static void OpenWaitingChest()
    {
        foreach (var prize in Read())
        {
            if (prize.Kind != Prize.Sort.Chest || !Enum.TryParse<ChestPanel.Source>(prize.What, out var source)) continue;
            CommonUIManager.ChestPanel?.Show(source, 0);
            return;
        }
    }

    private static List<Prize> Read() =>
        [.. Stage.Current.Preferences.GetText(KEY).Split(Separator, StringSplitOptions.RemoveEmptyEntries).Select(Prize.Parse).OfType<Prize>()];

    private static void Write(List<Prize> prizes) => Stage.Current.Preferences.SetText(KEY, string.Join(Separator, prizes));
}
