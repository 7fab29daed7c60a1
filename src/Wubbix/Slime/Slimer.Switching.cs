using Wubbix.Util;

namespace Wubbix.Slime;

/// <summary>Which slime is shown.</summary>
public partial class Slimer
{
    public string SlimeUUID = "";
    public string CanisterID = "";

    /// <summary>22 letters, digits, "-" and "_".</summary>
    public static string CreateSlimeUUID() => GameUtils.Base64UriSafeEncode(Guid.NewGuid().ToByteArray());
}
