/*
 * Describes the look of an offer's panel, both in the server's data and in the saved offer.
 */
using Game.Rewards;
using MemoryPack;

namespace Game.Offers;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class OfferLayoutDto
{
    [MemoryPackOrder(0)] public string? type;
    /// <summary>
    /// Above 0, this character's localized name fills the "name" placeholder in the offer's texts.
    /// </summary>
    [MemoryPackOrder(1)] public int characterId;
    [MemoryPackOrder(2)] public OfferCharacterSettings? characterSettings;
    [MemoryPackOrder(3)] public string? text;
    [MemoryPackOrder(4)] public PlayerReward[]? item;
    [MemoryPackOrder(5)] public string? background;
    [MemoryPackOrder(6)] public string? animatedBackgroundObsolete;
    [MemoryPackOrder(7)] public OfferBubbleIconType bubbleIconId;
}
