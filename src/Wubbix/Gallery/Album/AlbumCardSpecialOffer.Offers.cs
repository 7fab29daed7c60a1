namespace Wubbix.Gallery;

/// <summary>Which cards are offered. New ones come in batches of three, at fixed hours counted from six in the morning.</summary>
public sealed partial class AlbumCardSpecialOffer
{
    private const int MAX_OFFERS = 3, FirstHour = 6, HoursOfDay = 24;
    private const string OFFERS_KEY = "CardSpecialOffer", TIME_KEY = "CardSpecialOfferTime";

    /// <summary>A place stays empty until the next batch after its card has been taken. None before the first read.</summary>
    private List<CreateElement?>? offers;

    /// <summary>When the last batch was due, by the player's clock.</summary>
    private DateTime latestOfferTime;

    private static int IntervalInHours => FirebaseHelper.GetInt("AlbumSpecialOfferIntervalInHours", 1);

    /// <summary>A batch was made at least once.</summary>
    public static bool HasHadOffers => Stage.Current.Preferences.Has(TIME_KEY);

    public List<CreateElement?> GetOffers()
    {
        if (IntervalInHours == 0) return [];
        UpdateOffers();
        return [.. offers ?? []];
    }

    public bool IsOfferChanged(List<CreateElement?> offerList)
    {
        UpdateOffers();
        return Describe(offerList) != Describe(offers);
    }

    /// <summary>A new level of the album brings a batch of its own, where the game is set so.</summary>
    public void AddOffersOnLevelUp()
    {
        if (!FirebaseHelper.GetBool("AddOffersOnLevelUp", false) || IntervalInHours == 0) return;
        if (HasHadOffers || Clock.Now >= FirstRun.AddMinutes(FirstDelay)) AddOffers();
    }

    // ---- when

    /// <summary>Minutes that new players wait for their first cards.</summary>
    private static int FirstDelay => FirebaseHelper.GetInt("AlbumSpecialOfferD0Delay", 1);

    private DateTime FirstRun => Clock.ToLocal(AppManager.FirstRunTime);

    private void UpdateOffers()
    {
        string before = Describe(offers);
        int interval = IntervalInHours;
        try
        {
            offers ??= interval == 0 ? [] : ReadOffers();
            Validate();
            if (interval == 0) return;
            var previous = GameUtils.GetPastDate(TIME_KEY, FirstRun);
            var next = FindSlot(interval);
            SpecialOfferTimer.SetNextOfferTime(Clock.UtcNow + (next - Clock.Now));
            if (Clock.Now > latestOfferTime && latestOfferTime > previous) AddOffers();
        }
        catch (Exception e)
        {
            Log.Error("Error generating offer data: " + e.Message);
        }
        if (interval >= 1 && Describe(offers) != before) WriteOffers();
    }

    /// <returns>When the next slot begins.</returns>
    private DateTime FindSlot(int interval)
    {
        var hour = Clock.Now.Date.AddHours(Clock.Now.Hour);
        int sinceFirst = (hour.Hour - FirstHour + HoursOfDay) % HoursOfDay, begun = sinceFirst - sinceFirst % interval;
        latestOfferTime = hour.AddHours(begun - sinceFirst);
        // Who comes late to the first cards has them until the next slot.
        if (FirstDelay >= 1 && !HasHadOffers && FirstRun.AddMinutes(FirstDelay) is var first && first > latestOfferTime) return latestOfferTime = first;
        // Each day begins anew, so its last slot may be shorter.
        return latestOfferTime.AddHours(Math.Min(interval, HoursOfDay - begun));
    }

    // ---- which

    private void AddOffers()
    {
        Log.Message($"--- Generating {MAX_OFFERS} new special offer");
        var candidates = CreateData.Instance.Elements.FindAll(static element => !element.IsSpecialOffer && element.IsAlbumElement && element.IsLockedInAlbum && IsStageOpen(element));
        List<CreateElement> batch = [];
        for (int i = 0; i < MAX_OFFERS && candidates.Count > 0; i++)
        {
            // New players get one of each kind.
            var pool = HasHadOffers ? candidates : candidates.FindAll(element => (int)element.Type == i);
            var chosen = WeightedRandomization.Choose(pool.Count > 0 ? pool : candidates)!;
            chosen.SetIsSpecialOffer(true);
            batch.Add(chosen);
            candidates.Remove(chosen);
        }
        if (batch.Count > 0) Append(batch);
        GameUtils.SetPrefsDate(TIME_KEY, latestOfferTime);
    }

    private void Append(List<CreateElement> batch)
    {
        offers = [.. (offers ?? []).Where(static offer => offer is not null), .. batch];
        while (offers.Count > MAX_OFFERS)
        {
            offers[0]!.SetIsSpecialOffer(false);
            offers.RemoveAt(0);
        }
        WriteOffers();
    }

    private static bool IsStageOpen(CreateElement element) => LevelPanel.GetLevelMode() <= 0 || element.LevelAssigned <= LevelPanel.UserLevel;

    /// <summary>Cards that the player has got meanwhile leave their places.</summary>
    private void Validate()
    {
        List<CreateElement?> valid = [];
        foreach (var offer in offers!)
        {
            if (offer is null or { IsSpecialOffer: false }) valid.Add(null);
            else if (!valid.Contains(offer)) valid.Add(offer);
            else Log.Error("Multiple card in special offer list: " + offer.Name);
        }
        offers = valid.TrueForAll(static offer => offer is null) ? [] : valid;
    }

    // ---- stored as "proto,NAME;;color,NAME"

    private static string Describe(List<CreateElement?>? list) =>
        string.Join(';', (list ?? []).Select(static offer => offer is null ? "" : $"{offer.Type},{offer.Name}"));

    private void WriteOffers()
    {
        string text = Describe(offers);
        Log.Message("--- Writing album offer: " + text);
        Stage.Preferences.SetText(OFFERS_KEY, text);
    }

    /// <summary>What can't be read ends the list.</summary>
    private List<CreateElement?> ReadOffers()
    {
        string text = Stage.Preferences.GetText(OFFERS_KEY);
        Log.Message("---- Reading offers from: " + text);
        List<CreateElement?> list = [];
        if (text.Length == 0) return list;
        foreach (string entry in text.Split(';'))
        {
            string[] words = entry.Split(',', 2);
            if (entry.Length == 0) list.Add(null);
            else if (words.Length < 2)
            {
                Log.Error($"Error while reading offers: '{text}'");
                break;
            }
            else if (CreateData.Instance.Elements.Find(element => element.Type.ToString() == words[0] && element.Name == words[1]) is { IsLockedInAlbum: true, IsSpecialOffer: false } offer)
            {
                Log.Message("..... found offer: " + offer.Name);
                offer.SetIsSpecialOffer(true);
                list.Add(offer);
            }
        }
        return list;
    }
}
