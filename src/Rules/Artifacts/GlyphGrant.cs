/*
 * Adds glyph rewards to the player's saved counts and takes them back. Both directions go through
 * Count, which returns a reference into the array of the glyph's type, so assigning to its result
 * changes the inventory directly.
 */
using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;
using Infrastructure.Chance;

namespace Game.Artifacts;

sealed class GlyphGrant() : RewardGrant(RewardType.Glyph)
{
    public const int MAX_RANK = 6;

    static readonly GlyphType[] allValidGlyphTypes = [.. Enum.GetValues<GlyphType>().Where(type => type != GlyphType.RandomGlyph).Order()];

    public static GlyphType GetRandomGlyphType() => allValidGlyphTypes[GameRandom.Next(allValidGlyphTypes.Length)];

    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        // The type is drawn once per reward, so the whole amount of a random reward goes to one
        // type.
        Count(player, reward.GlyphType == GlyphType.RandomGlyph ? GetRandomGlyphType() : reward.GlyphType, reward.GlyphRank) += reward.amount;
        return true;
    }

    public override void TakeBack(IPlayer player, PlayerReward reward)
    {
        ref var count = ref Count(player, reward.GlyphType, reward.GlyphRank);
        // Stops at zero if the player has already used some: 2 owned minus 5 leaves 0, not -3.
        count = Math.Max(0, count - reward.amount);
    }

    static ref int Count(IPlayer player, GlyphType type, int rank)
    {
        // The array for a type is created on first access, with one counter per rank.
        if (!player.data.GlyphInventory.TryGetValue(type, out var counts))
            player.data.GlyphInventory[type] = counts = new int[MAX_RANK];
        // Rank 1 is stored at index 0. Ranks out of range use the nearest counter, so rank 9
        // counts as rank 6, at index 5.
        return ref counts[Math.Clamp(rank, 1, MAX_RANK) - 1];
    }
}
