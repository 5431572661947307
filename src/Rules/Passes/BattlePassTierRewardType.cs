/*
 * Tells apart the free, premium and elite reward tracks of a pass.
 */
namespace Game.Passes;

public enum BattlePassTierRewardType { FreeTier, PremiumTier, EliteTier }
