namespace Game.Passes;

/// The best reward track that the player has unlocked in the battle pass or another pass. It includes all lower ones.
public enum PassSubscriptionState { Free, Premium, Elite }

public static class PassEnumsExtensions
{
    static readonly BattlePassTierRewardType[] tracks =
        [BattlePassTierRewardType.FreeTier, BattlePassTierRewardType.PremiumTier, BattlePassTierRewardType.EliteTier];

    extension(PassSubscriptionState state)
    {
        /// The tracks whose rewards the player can collect.
        public IReadOnlyList<BattlePassTierRewardType> ToRewardTypes() => tracks[..((int)state + 1)];
        public bool IsEligible(BattlePassTierRewardType track) => (int)track <= (int)state;
    }
}
