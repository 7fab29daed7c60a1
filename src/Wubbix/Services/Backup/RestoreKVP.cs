namespace Wubbix.Services;

/// <summary>An entry of a stored backup; the member names are part of the format.</summary>
public sealed record RestoreKVP(string k, string v);
