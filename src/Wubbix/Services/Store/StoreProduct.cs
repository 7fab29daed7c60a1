namespace Wubbix.Services;

/// <summary>Something that the store sells.</summary>
/// <param name="Price">As the store writes it.</param>
/// <param name="Currency">Three letters.</param>
public sealed record StoreProduct(string Id, string Price, decimal PriceValue, string Currency);
