namespace Game.Passes;

/// The best track that the player has. It includes those before it.
public enum PassSubscriptionState { Free, Premium, Elite }

public static class PassEnumsExtensions
{
    static readonly BattlePassTierRewardType[] tracks =
        [BattlePassTierRewardType.FreeTier, BattlePassTierRewardType.PremiumTier, BattlePassTierRewardType.EliteTier];

    extension(PassSubscriptionState state)
    {
        /// The tracks from which the player may take.
        public IReadOnlyList<BattlePassTierRewardType> ToRewardTypes() => tracks[..((int)state + 1)];
        public bool IsEligible(BattlePassTierRewardType track) => (int)track <= (int)state;
    }
}
