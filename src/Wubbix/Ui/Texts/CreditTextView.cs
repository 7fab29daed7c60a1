namespace Wubbix.Ui;

/// <summary>Makes the label beside it count towards a number, with a tick for each step up and one ring of the till on the way down.</summary>
public sealed class CreditTextView : Component, IUpdated
{
    public const float DEFAULT_DURATION = 0.25f;

    private const float TICK_INTERVAL = 0.05f;

    // After this much more than the duration the count has arrived for certain.
    private const float Grace = 0.001f;

    private Label? textBox;
    private int valFrom, valTo, shown;
    private float timer, duration = DEFAULT_DURATION, lastTickTime;

    /// <summary>Whether counting is heard.</summary>
    public bool Sfx { get; set; } = true;

    /// <summary>The number on the label.</summary>
    public int CurVal
    {
        get => shown;
        set
        {
            shown = value;
            textBox?.Show(value);
        }
    }

    public void Set(int val, bool skipAnim = false, float duration = DEFAULT_DURATION)
    {
        if (skipAnim)
        {
            valTo = CurVal = val;
            return;
        }
        if (val == valTo) return;
        valTo = val;
        valFrom = CurVal;
        timer = 0;
        this.duration = duration;
        lastTickTime = -TICK_INTERVAL;
        if (Sfx && val < CurVal) AudioManager.Instance.Play("Cashier");
    }

    public void Update()
    {
        if (CurVal == valTo) return;
        timer += Clock.Delta;
        lastTickTime += Clock.Delta;
        if (lastTickTime > 0 && CurVal < valTo) Tick();
        double share = timer / (duration + Grace);
        CurVal = share >= 1 ? valTo : (int)Math.Ceiling(valFrom + ((double)valTo - valFrom) * share);
    }

    protected override void OnCreate()
    {
        textBox = Get<Label>();
        CurVal = shown;
    }

    private void Tick()
    {
        if (!Sfx) return;
        AudioManager.Instance.Play("CoinTick");
        lastTickTime = -TICK_INTERVAL;
    }
}
