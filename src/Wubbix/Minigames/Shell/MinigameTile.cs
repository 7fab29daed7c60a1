using Wubbix.Collections;
using static Wubbix.Pet.GameAreaItem;

namespace Wubbix.Minigames;

/// <summary>A game's place in the games menu, and what the milestone road, the missions and the pet's dreams make of it.</summary>
/// <param name="Name">Of the tile's node. Remote lists of games mean every tile whose name contains their entry.</param>
/// <param name="Picture">In assets/art; what sticks out of the tile's window is called the same, with "-front".</param>
/// <param name="RoadPicture">On the card with which the road gives the game.</param>
/// <param name="Mission">The daily mission that playing it brings forward, besides that of playing at all.</param>
public sealed record MinigameTile(GameAreaAction Action, string Name, string Title, string Picture, string RoadPicture, MissionType? Mission);
