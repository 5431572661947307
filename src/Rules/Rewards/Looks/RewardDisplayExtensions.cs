using Game.Characters;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Rewards.Items;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Stickers;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Rewards.Looks;

/// Determines how rewards are displayed in reward cells. If the designs of cells differ, the design is a parameter.
public static class RewardDisplayExtensions
{
    const int PERMANENT_BUILDER = GameConsts.Empire.PERMANENT_BUILDER_REWARD_AMOUNT_INDICATOR;

    extension(PlayerReward reward)
    {
        /// False for rewards with an amount of 0, which aren't shown.
        public bool TakesCell => reward.amount >= 1 || reward is { rewardType: RewardType.EmpireBuilder, amount: PERMANENT_BUILDER };

        /// The text in the corner of the reward's cell: the amount, or its range if the exact amount isn't known yet.
        public string AmountText() => reward.amountRange is { Min: > 0, Max: > 0 } range
            ? range.Min == range.Max ? FormatAmount(range.Min) : $"{FormatAmount(range.Min)}-{FormatAmount(range.Max)}"
            : reward.AmountText(reward.amount);

        /// The text on the reward's cell for an amount other than its own. Used while the displayed number counts up.
        public string AmountText(int amount) => reward.rewardType switch
        {
            RewardType.hero => reward.AsCharacterBaseData?.IsDragon == true ? GameConsts.GeneralStrings.NewDragon : GameConsts.GeneralStrings.NewHero,
            RewardType.dailyPack => "General.Pack".Translate().InCapitals(),
            RewardType.GlobalBonus when Enum.IsDefined(reward.PassType) => $"+{amount}".InPercent(),
            RewardType.LiveEventPremiumPass when amount >= 2 => $"{amount}x",
            RewardType.EmpireBuilder when amount == PERMANENT_BUILDER => "",
            RewardType.EmpireBuilder when amount >= 1 => GameConsts.Empire.FormatHiredBuilderDuration(amount, shorten: true),
            RewardType.Glyph => FormatAmount(amount),
            _ => amount == 1 ? "" : FormatAmount(amount),
        };

        /// The amounts of characters and artifacts mean ranks or levels, so they aren't shown as numbers.
        public bool ShowsRankForAmount => reward.IsCharacterReward || reward.IsArtifactReward;

        /// The text above the reward's image: the duration of a construction speed-up, or the number of an artifact's extra attributes. Empty for other
        /// rewards. isCompact shortens the duration.
        public string TopText(bool isCompact) => reward switch
        {
            { IsConstructionSpeedup: true } => GameConsts.Empire.FormatConstructionSpeedupDuration(reward.itemId, isCompact),
            { IsArtifactReward: true, ArtifactExtraSubModifiers: var least } when Math.Max(least, reward.maxVar1 ?? 0) is > 0 and var most =>
                $"{GameConsts.InlineSprites.HammerSpriteName}{(most > least && !reward.HasPersistedArtifact ? $"{least}-{most}" : least)}",
            _ => "",
        };

        /// The lowest and the highest rank that the reward's character, artifact or item can have, for the stars on its cell. Null if the cell shows no
        /// stars, which can also depend on its design `kind`.
        public (int Lowest, int Highest)? Ranks(RewardCellDesign kind) => reward switch
        {
            { IsCharacterReward: true } => SingleRank(reward.CharacterRank),
            { IsArtifactReward: true } => (reward.ArtifactRank, reward.HasPersistedArtifact ? reward.ArtifactRank : reward.maxAmount ?? reward.ArtifactRank),
            { IsAnvilReward: true } => (reward.AnvilMinRank, reward.AnvilMaxRank),
            { IsItem: true } when ConsumableItemSystem.IsHeroSoulItem(reward.itemId) => SingleRank(ConsumableItemSystem.RankForHeroSoulItemId(reward.itemId)),
            { IsShardReward: true, AsCharacterBaseData: { IsSupported: true, IsDragon: false } hero } when kind == RewardCellDesign.OnePiece =>
                SingleRank(DataLoader.GameEconomyData.characterInitialRankPerRarity[hero.Rarity]),
            { IsGlyphReward: true } when kind == RewardCellDesign.ContentBased => SingleRank(reward.GlyphRank),
            _ => null,
        };

        /// The key of the reward's background colour in the colour library.
        public string BackgroundColorKey(RewardCellDesign kind) => reward switch
        {
            { rewardType: RewardType.EmpireBuilder } => BuilderColor(reward.amount),
            { rewardType: RewardType.StickerPack or RewardType.StickerJoker or RewardType.StickerStarDust } when kind == RewardCellDesign.ContentBased =>
                reward.AlbumColorKey(),
            { IsStickerCardReward: true } => ColorOf(reward.StickerCardData?.Rarity ?? ObjectRarity.Common),
            { rewardType: not RewardType.npc, RewardRarity: { } rarity } => ColorOf(rarity),
            { IsItem: true } => OrDefault(reward.itemData?.rewardBackgroundColorKey),
            _ => OrDefault(DataLoader.Table<RewardBackgroundColorsObject>().GetColorKey(reward.rewardType)),
        };

        /// The key of the background colour for a sticker pack, a joker or star dust: the colour that the sticker album defines, otherwise that of the
        /// rarity.
        string AlbumColorKey()
        {
            var (key, rarity) = reward.rewardType switch
            {
                RewardType.StickerPack => (reward.StickerAlbum?.GetPack(reward.StickerPackRarity)?.RewardBackgroundColorKey, reward.StickerPackRarity),
                RewardType.StickerJoker => (reward.StickerAlbum?.JokerRewardBackgroundColorKey, ObjectRarity.Legendary),
                _ => (reward.StickerAlbum?.StarDustRewardBackgroundColorKey, ObjectRarity.Legendary),
            };
            return string.IsNullOrEmpty(key) ? ColorOf(rarity) : key;
        }

        /// The badge on the cell of a reward, or null for none. `wanted` is the badge that the reward has normally. For an artifact that was sold
        /// automatically, the price is shown instead.
        public ILabeledData? Label(ILabeledData? wanted) => reward is { IsArtifactReward: true, WasArtifactMarkedForSell: true }
            ? new FloatingLabelData(
                $"{GenericInlineTextSpriteType.GoldCoin.ToInlineSprite(spacePrefix: false)}{reward.ArtifactSellValue.ToGameString(From10K)}")
            : wanted is { Label.Length: > 0 } and ({ Type: ILabeledData.LabelType.FloatingBadge } or { LabelColorName.Length: > 0 }) ? wanted : null;
    }

    static string FormatAmount(int amount) => amount.ToGameString(From1K, allowRounding: false);
    static (int, int) SingleRank(int rank) => (rank, rank);
    static string ColorOf(ObjectRarity rarity) => ColorsLibraryConsts.Character.ColorKeyForRarity(rarity);
    static string OrDefault(string? key) => string.IsNullOrEmpty(key) ? ColorsLibraryConsts.Reward.DEFAULT : key;

    static string BuilderColor(int amount)
    {
        var kingdom = DataLoader.Table<KingdomConfig>();
        if (amount >= 1) return kingdom.TimeHireBuilderRewardBackgroundColor;
        if (amount == PERMANENT_BUILDER) return kingdom.PermanentBuilderRewardBackgroundColor;

        VududuzLogger.LogReportedErrorOnce($"EmpireBuilder reward with unexpected amount {amount}, returning default color.", "NoBuilderColor");
        return ColorsLibraryConsts.Reward.DEFAULT;
    }
}
