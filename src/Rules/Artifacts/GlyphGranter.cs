using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;

namespace Game.Artifacts;

sealed class GlyphGranter(IPlayerGlyphsManager glyphs) : RewardGranterBase(RewardType.Glyph)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        glyphs.AddGlyph(reward.GlyphType == GlyphType.RandomGlyph ? GlyphTypeExtensions.GetRandomGlyphType() : reward.GlyphType,
            reward.GlyphRank, reward.amount);
        return true;
    }

    /// Takes the glyphs of a reward away again, as far as the player still has them.
    public override void TakeBack(IPlayer player, PlayerReward reward) =>
        glyphs.SubtractGlyph(reward.GlyphType, reward.GlyphRank, Math.Min(reward.amount, glyphs.GetCount(reward.GlyphType, reward.GlyphRank)));
}
