namespace Engine;

/// <summary>A named group of nodes that cameras can leave out; combine with |.</summary>
public readonly record struct Layer(uint Bits)
{
    private static readonly List<string> Names = ["Default"];

    public static readonly Layer Default = new(1);
    public static readonly Layer All = new(uint.MaxValue);

    /// <summary>The layer of that name; a new name makes a new layer (32 at most).</summary>
    public static Layer Named(string name)
    {
        lock (Names)
        {
            int at = Names.IndexOf(name);
            if (at < 0)
            {
                if (Names.Count == 32) throw new InvalidOperationException($"No room for layer {name}: 32 are the most.");
                at = Names.Count;
                Names.Add(name);
            }
            return new(1u << at);
        }
    }

    public bool Includes(Layer other) => (Bits & other.Bits) != 0;
    public static Layer operator |(Layer a, Layer b) => new(a.Bits | b.Bits);
    public static Layer operator ~(Layer a) => new(~a.Bits);
}
