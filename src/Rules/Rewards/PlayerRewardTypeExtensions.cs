/*
 * Answers yes-or-no questions about a reward from its type, id, amount and class, without changing
 * it. IsItemOf tests IsItem before it compares the item type, and the checks for single item types
 * build on it. Code that merges lists of rewards depends on StandsAlone to keep entries apart
 * whose amounts must not be added.
 */
using Game.Rewards.Items;
using Game.Rewards.Progressive;
using Game.Wording;

namespace Game.Rewards;

public static class PlayerRewardTypeExtensions
{
    extension(PlayerReward reward)
    {
        public bool IsItem => reward.rewardType == RewardType.item;
        // Shards don't count, although their itemId is a character id as well.
        public bool IsCharacterReward => reward.rewardType is RewardType.hero or RewardType.npc;
        public bool IsChanceReward => reward.rewardType == RewardType.ChanceReward;
        public bool IsProgressiveReward => reward.rewardType == RewardType.ProgressiveReward;
        public bool IsArtifactReward => reward.rewardType == RewardType.Artifact;
        public bool IsShardReward => reward.rewardType == RewardType.Shard;
        public bool IsAnvilReward => reward.rewardType == RewardType.Anvil;
        public bool IsGlyphReward => reward.rewardType == RewardType.Glyph;
        public bool IsStickerPackReward => reward.rewardType == RewardType.StickerPack;
        public bool IsStickerJokerReward => reward.rewardType == RewardType.StickerJoker;
        public bool IsStickerCardReward => reward.rewardType == RewardType.StickerCard;
        public bool IsStickerStarDustReward => reward.rewardType == RewardType.StickerStarDust;

        // The item type is compared only for items, since var1, where it is stored, has another
        // meaning for other reward types.
        public bool IsItemOf(PurchaseableItemTypes type) => reward.IsItem && reward.itemType == type;
        // The id is checked only for items, because the itemId of shards is a character id and
        // could match by chance.
        public bool IsSummonCurrency => reward.IsItem && ConsumableItemSystem.IsSummonCurrency(reward.itemId);
        public bool IsDragonSummonCurrency => reward.IsItem && ConsumableItemSystem.IsDragonSummonCurrency(reward.itemId);
        public bool IsXpItem => reward.IsItem && reward.itemId == ConsumableItemSystem.PLAYER_XP_ITEM_ID;
        public bool IsPotionReward => ConsumableItemSystem.IsPotionItem(reward.itemId);
        public bool IsDragonFood => reward.IsItemOf(PurchaseableItemTypes.DragonFood);
        public bool IsConstructionSpeedup => reward.IsItemOf(PurchaseableItemTypes.ConstructionSpeedup);

        /// True for an experience tome whose type isn't determined yet. It becomes an actual tome when the player gets the reward.
        public bool IsMysteryXpTome => reward.itemId == ConsumableItemSystem.ITEM_ID_XP_TOME_MYSTERY && reward.IsItemOf(PurchaseableItemTypes.InstantItem);
        // While the food is still random, its item type is InstantItem, so IsDragonFood is false
        // for it.
        public bool IsRandomDragonFood =>
            reward.itemId is ConsumableItemSystem.ITEM_ID_RANDOM_LARGE_DRAGON_FOOD or ConsumableItemSystem.ITEM_ID_RANDOM_HUGE_DRAGON_FOOD
            && reward.IsItemOf(PurchaseableItemTypes.InstantItem);

        /// True for rewards that can't be combined by adding their amounts, such as heroes and artifacts, whose amounts are ranks.
        public bool StandsAlone => reward is { rewardType: RewardType.hero or RewardType.Artifact }
            or { rewardType: RewardType.EmpireBuilder, amount: GameConsts.Empire.PERMANENT_BUILDER_REWARD_AMOUNT_INDICATOR };

        // CopyFrom carries the artifact over, so this is also true for a copy of such a reward.
        // CopyWithNewArtifact clears it.
        public bool HasPersistedArtifact => reward.persistedArtifact != null;
        // Depends on the class of the object, so it is false for the result of GetCopy, which
        // creates a plain PlayerReward.
        public bool IsContainerResolvedReward => reward is ContainerResolvedPlayerReward;
        public bool IsQuickRewardAllowed => reward.rewardType is not (RewardType.Artifact or RewardType.Anvil);
        // An amount of 0 counts as empty only for gold. Unlike IsNullOrEmpty, this fails if the
        // reward is null.
        public bool IsEmpty => reward.rewardType == RewardType.gold && reward.amount == 0;
    }
}
