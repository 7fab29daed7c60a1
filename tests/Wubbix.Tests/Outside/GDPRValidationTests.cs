/*
 * Checks that the question whether the player is in the EEA reaches its callback both with an
 * answer and with an error. A TCP listener on the loopback address plays the service: Answer runs
 * on a background task, replies to one connection after another and returns the last request.
 * Meanwhile the test steps the game until the callback has stored a result, then compares that
 * result and the escaped query.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Wubbix.Services;
using Wubbix.Tests.App;

namespace Wubbix.Tests.Outside;

public sealed class GDPRValidationTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("place").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(200, """{"is_request_in_eea_or_unknown":true}""", true, false)]
    [InlineData(200, """{"is_request_in_eea_or_unknown":false}""", false, false)]
    [InlineData(200, "no idea", false, true)]
    [InlineData(500, "", false, true)]
    public async Task The_service_knows_where_the_player_is_or_says_why_not(int status, string answer, bool isInEEA, bool isError)
    {
        // Port 0 lets the system choose a free port, so the listener has to be started before
        // LocalEndpoint goes into the address.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var asked = Task.Run(() => Answer(server, status, answer));
        using var game = StartedGame.WithOldFriend(folder, ("GDPRServiceAddress", $"http://{server.LocalEndpoint}/getconfig/pubvendors"));

        (bool IsInEEA, string Error)? result = null;
        GDPRValidation.GDPRStatusCheck(CommonUIManager.Instance!, "me & you", (isIn, error) => result = (isIn, error));
        // Game time and real time both have to pass, as the reply comes over a socket; 200 rounds
        // of 20 ms give up after about 4 seconds.
        for (int i = 0; i < 200 && result is null; i++)
        {
            game.StepSeconds(.02f);
            Thread.Sleep(20);
        }
        Assert.Equal((isInEEA, isError), (result!.Value.IsInEEA, result.Value.Error.Length > 0));
        Assert.Contains("pubs=me%20%26%20you", await asked);
    }

    /// <returns>What the last request asked for.</returns>
    private static async Task<string> Answer(TcpListener server, int status, string answer)
    {
        // The game itself asks first.
        string request = "";
        while (!request.Contains("you", StringComparison.Ordinal))
        {
            using var client = await server.AcceptTcpClientAsync();
            var stream = client.GetStream();
            byte[] buffer = new byte[4096];
            request = Encoding.ASCII.GetString(buffer, 0, await stream.ReadAsync(buffer));
            // Content-Length counts bytes, and answer.Length matches it because the answers are
            // plain ASCII.
            await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status} Answer\r\nContent-Length: {answer.Length}\r\nConnection: close\r\n\r\n{answer}"));
        }
        return request;
    }
}
