/*
 * Gives names to the shared number fields of PlayerReward, so that callers needn't know which
 * field holds what for which type. The itemId can be a character, a glyph type, an artifact set or
 * a rarity, and var1 often packs two values into one number, which the getters split and the
 * setters put together again. Most of these properties don't check the reward type, so the caller
 * must do so first. Others look up static data by the id and return null if the reward has the
 * wrong type.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Passes;
using Game.Players.Boosts;
using Game.Rewards.Items;
using Game.StaticData;
using Game.Stickers;
using Infrastructure.Clocks;
using Infrastructure.Enums;
using Infrastructure.Logging;

namespace Game.Rewards;

/// Named properties for the number fields of a reward, whose meaning depends on its type.
public static class RewardPropertyExtensions
{
    extension(PlayerReward reward)
    {
        public int ProgressiveRewardId => reward.itemId;
        public int ShardCharacterId => reward.itemId;
        public int CharacterId => reward.itemId;
        public XpBoostType XpBoostType => (XpBoostType)reward.itemId;

        public GlyphType GlyphType => (GlyphType)reward.itemId;
        public int GlyphRank => reward.var1;

        public int StickerId => reward.itemId;
        public int StickerAlbumId => reward.var1;
        public ObjectRarity StickerPackRarity => (ObjectRarity)reward.itemId;

        // For characters, the amount isn't a count but encodes rank and level together, so set
        // both through SetCharacterRankAndLevel.
        public int CharacterRank => HeroAmountExtensionMethods.AmountToCharacterRank(reward.amount);
        public int CharacterLevel => HeroAmountExtensionMethods.AmountToCharacterLevel(reward.amount);
        public void SetCharacterRankAndLevel(int rank, int level) => reward.amount = HeroAmountExtensionMethods.CharacterRankAndLevelToAmount(rank, level);

        public int ArtifactSetId => reward.itemId;
        public ArtifactSetData? ArtifactSet => reward.IsArtifactReward ? DataLoader.GetArtifactSetDataById(reward.ArtifactSetId) : null;
        public int ArtifactRank => reward.amount;
        public int? ArtifactMaxRank => reward.maxAmount;
        public int? ArtifactMaxExtraSubModifiers => reward.maxVar1;
        // False if no sell value is set, since a comparison with null is false.
        public bool WasArtifactMarkedForSell => reward.sellForGold > 0;
        public int ArtifactSellValue => reward.sellForGold ?? 0;

        public ArtifactType ArtifactType
        {
            // The last three digits of var1 are the type: 2003 means type 3 with 2 extra
            // sub-modifiers. The remainder keeps the sign, so -2001 gives type -1.
            get => (ArtifactType)(reward.var1 % 1000);
            // Passes the current sub-modifiers along, because both values share var1 and would
            // otherwise be lost.
            set => reward.var1 = PlayerReward.CalcArtifactVar1(value, reward.ArtifactExtraSubModifiers);
        }

        public int ArtifactExtraSubModifiers
        {
            // The absolute value is needed because var1 can be negative: -2001 also means 2 extra
            // sub-modifiers.
            get => Math.Abs(reward.var1 / 1000);
            set => reward.var1 = PlayerReward.CalcArtifactVar1(reward.ArtifactType, value);
        }

        public ObjectRarity AnvilRarity => (ObjectRarity)reward.itemId;

        public int AnvilMinRank
        {
            // The last digit of var1 is the lowest rank and the digits before it are the highest:
            // 52 means ranks 2 to 5.
            get => reward.var1 % 10;
            // The value must be from 0 to 9, or it would spill over into the highest rank.
            set => reward.var1 = reward.AnvilMaxRank * 10 + value;
        }

        public int AnvilMaxRank
        {
            get => reward.var1 / 10;
            // Keeps the last digit, so the two ranks can be set in either order.
            set => reward.var1 = value * 10 + reward.AnvilMinRank;
        }

        // For other reward types, an error is logged and BattlePass is returned, so callers get a
        // usable value but must check the type themselves.
        public PassType PassType =>
            reward.rewardType is RewardType.PassPoints or RewardType.PremiumPass or RewardType.ElitePass or RewardType.GlobalBonus
                ? (PassType)reward.itemId
                : SwitchCaseUtils.LogErrorAndReturn(
                    $"PassType (from itemId) is only valid for {RewardType.PassPoints}, "
                        + $"{RewardType.PremiumPass}, {RewardType.ElitePass} and {RewardType.GlobalBonus} rewards. "
                    + $"Defaulting to {PassType.BattlePass}", PassType.BattlePass);

        // Reads itemType, so it can also fill in var1 as described there.
        public ConsumableItemData? itemData => reward.IsItem ? DataLoader.GetAnyInventoryItemData(reward.itemType, reward.itemId) : null;

        // Covers both whole characters and their shards, as both keep the character's id in
        // itemId.
        public CharacterBaseData? AsCharacterBaseData => reward.IsCharacterReward || reward.IsShardReward
            ? DataLoader.GetCharactersBaseDataByID(reward.itemId)
            : null;

        /// The character that the player would get. Null for other rewards.
        public CharacterData? AsCharacterData => reward.IsCharacterReward ? new(reward.itemId, reward.CharacterLevel, reward.CharacterRank, 0) : null;

        /// Creates the pack with daily rewards that this reward gives. Null for all other rewards. An expiry time within the first two days of 1970 means
        /// that the pack doesn't expire.
        public PlayerRewardsPackData? ConvertToRewardsPack(ITimeProvider clock) => reward.rewardType == RewardType.dailyPack
            ? DataLoader.GetRewardsPackBySerialId(reward.itemId)?.CreatePack(clock, expiryTimestampSeconds: reward.var1 >= 172_800 ? reward.var1 : 0)
            : SwitchCaseUtils.LogErrorAndReturn<PlayerRewardsPackData?>("Tried to get a daily pack from a non-dailyPack reward", null);

        /// The rarity of the reward. Null if it has none.
        public ObjectRarity? RewardRarity => reward.rewardType switch
        {
            RewardType.hero or RewardType.npc or RewardType.Shard => reward.AsCharacterBaseData is { IsSupported: true } character ? character.Rarity : null,
            RewardType.Artifact => reward.ArtifactSet?.Rarity,
            RewardType.Anvil or RewardType.StickerPack => (ObjectRarity)reward.itemId,
            RewardType.StickerCard => reward.StickerCardData?.Rarity,
            RewardType.StickerJoker => ObjectRarity.Legendary,
            RewardType.StickerStarDust => ObjectRarity.Rare,
            _ => null,
        };

        /// The type of the item. Looked up by the id if the reward doesn't contain it.
        public PurchaseableItemTypes itemType
        {
            get
            {
                // A var1 of 0 means that the type isn't known yet. The first read then stores it
                // in the reward, so this getter changes the object, and later reads need no
                // lookup.
                if (!reward.IsItem) VududuzLogger.LogError("Trying to get an item type for a non-item reward!");
                else if (reward.var1 == 0) reward.var1 = (int)LookUpType(reward.itemId);
                return (PurchaseableItemTypes)reward.var1;
            }
            set
            {
                // The reward must already be an item. For other types var1 has another meaning, so
                // it is left unchanged.
                if (reward.IsItem) reward.var1 = (int)value;
                else VududuzLogger.LogError("Trying to set an item type for a non-item reward!");
            }
        }
    }

    static PurchaseableItemTypes LookUpType(int itemId)
    {
        if (DataLoader.GetConsumbaleItems().FirstOrDefault(item => item.itemID == itemId) is { } found) return found.type;
        // The 0 returned after this leaves var1 unset, so the next read searches and logs again.
        VududuzLogger.LogError($"Could not find item with id {itemId} at all!");
        return 0;
    }
}
