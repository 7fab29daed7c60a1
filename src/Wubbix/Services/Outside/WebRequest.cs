namespace Wubbix.Services;

/// <summary>Asks a server for a text.</summary>
internal static class WebRequest
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <exception cref="HttpRequestException">There is no answer, or the server refuses.</exception>
    public static async Task<string> Get(string address)
    {
        using var client = new HttpClient { Timeout = Patience };
        return await client.GetStringAsync(address);
    }
}
