using Engine;
using Wubbix.Util;

namespace Wubbix.Slime;

/// <summary>Which slime is shown.</summary>
public partial class Slimer
{
    public string SlimeUUID = "";
    public string CanisterID = "";

    /// <summary>The bowl that the slime lies in; fingers that go down beside it don't touch the slime. None on the whole screen.</summary>
    public Shape? Blocker { get; private set; }

    /// <summary>22 letters, digits, "-" and "_".</summary>
    public static string CreateSlimeUUID() => GameUtils.Base64UriSafeEncode(Guid.NewGuid().ToByteArray());
}
