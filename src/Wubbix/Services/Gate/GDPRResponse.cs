namespace Wubbix.Services;

/// <summary>What the ad network's service says of a player's place. The member's name is part of the format.</summary>
internal sealed record GDPRResponse(bool is_request_in_eea_or_unknown);
