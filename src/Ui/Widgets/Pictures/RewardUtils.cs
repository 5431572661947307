/*
 * Chooses the picture for a reward in two stages. RewardToSprite first tries the rewards with
 * pictures of their own, such as portraits, artifacts and stickers, and paints an icon for the
 * rest. Icon gets that icon's name from NameOf and checks that a drawing exists for it, so that a
 * null, empty or unknown name ends as Placeholder. A daily pack is shown as a reward from its last
 * tier, by calling the same method again with that reward.
 */
using System.Collections.Concurrent;
using Engine.Content;
using Engine.Drawing;
using Game.Art;
using Game.Artifacts;
using Game.Battles.Costs;
using Game.Currencies;
using Game.Kit.Surfaces;
using Game.Passes;
using Game.Players.Boosts;
using Game.Players.Energy;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Game.Rewards.Progressive;
using Game.StaticData;
using Game.StaticData.Icons;
using Game.Stickers;
using Game.Widgets.Artifacts;
using Game.Wording;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Widgets.Pictures;

/// Finds the images of rewards.
public static class RewardUtils
{
    /// The icon for rewards without a drawing of their own, such as items that the game no longer contains.
    public const string Placeholder = "help";

    /// <summary>
    /// Remembers for each name whether a drawing exists. A negative answer is kept too, so an icon
    /// that only becomes available after the first request still shows as Placeholder.
    /// </summary>
    static readonly ConcurrentDictionary<string, bool> exists = [];

    /// <summary>
    /// The first matching case wins, and a case that lacks its data falls through to the icon. A
    /// pack without a last reward thus becomes "calendar", and a shard whose character has no shard
    /// art becomes "hero-shard".
    /// </summary>
    public static StaticSprite RewardToSprite(PlayerReward reward) => reward switch
    {
        { rewardType: RewardType.dailyPack } when LastOfPack(reward) is { } last => RewardToSprite(last),
        { IsCharacterReward: true, AsCharacterBaseData: { IsSupported: true } character } =>
            Find(SpriteAddressLocator.HeadByClassName(character.CharClass, "Icon")),
        { IsShardReward: true, AsCharacterBaseData: { IsSupported: true, HasShardArt: true } character } =>
            Find(SpriteAddressLocator.ShardByClassName(character, "Icon")),
        { ArtifactSet: { } set } => ArtifactPictures.Of(reward.ArtifactType, set).Signed,
        { StickerCardData: { } sticker } => new SquareStickerPicture(sticker.Art, sticker.Stars),
        _ => new IconPicture(Icon(reward)),
    };

    /// The name of the reward's icon. Heroes and their shards have portraits instead.
    public static string Icon(PlayerReward reward) => NameOf(reward) is { Length: > 0 } name && exists.GetOrAdd(name, DrawingLibrary.HasIcon)
        ? name : Placeholder;

    /// <summary>
    /// Null means that there is no name, which Icon turns into Placeholder. Cases with a condition
    /// must stay above the general one for the same type, as with the deck currency, whose name
    /// comes from the live event. A GlobalBonus for a pass other than the two listed reaches the
    /// last case and is reported as unsupported.
    /// </summary>
    static string? NameOf(PlayerReward reward) => reward.rewardType switch
    {
        RewardType.gold => "gold",
        RewardType.diamond => "diamond",
        RewardType.xp => "xp-player",
        RewardType.item when reward.itemId == ConsumableItemSystem.ITEM_ID_DECK_CURRENCY => ProjectServicesLocator.TryLocate<ILiveEventValueProvider>()?.Icon,
        RewardType.item => reward.itemData?.iconRef ?? ReportMissingItem(reward),
        RewardType.hero or RewardType.npc => null,
        RewardType.dailyPack => LastOfPack(reward) is { } last ? NameOf(last) : "calendar",
        RewardType.energy => EnergyIcon(GameConsts.Energy.EnergyTypeForItemId(reward.itemId) ?? IPlayerEnergyManager.EnergyType.PVE),
        RewardType.ChanceReward => DataLoader.Table<ChestDefinitions>().Find(reward)?.spritePack.closedSpriteRef ?? "chest",
        RewardType.Artifact => reward.ArtifactType >= 0 ? $"{reward.ArtifactType}".ToLowerInvariant() : "chestplate",
        RewardType.XpBoost => BoostIcon(reward.XpBoostType),
        RewardType.Shard => NamelessShard(reward),
        RewardType.Anvil => $"anvil-{reward.AnvilRarity}".ToLowerInvariant(),
        RewardType.ProgressiveReward => DataLoader.Table<ProgressiveRewardDefinitionsObject>().GetDefinition(reward.itemId)?.hexSprite ?? "chest",
        RewardType.PassPoints => DataLoader.Table<PassConfigurationsHolder>().GetPassPointsIcon(reward.PassType),
        RewardType.PremiumPass => DataLoader.Table<PassConfigurationsHolder>().GetPremiumPassIcon(reward.PassType),
        RewardType.ElitePass => DataLoader.Table<PassConfigurationsHolder>().GetElitePassIcon(reward.PassType),
        RewardType.GlobalBonus when reward.PassType == PassType.BattlePass => BonusIcons.GlobalGoldAndXpBonusIcon,
        RewardType.GlobalBonus when reward.PassType == PassType.DragonPass => BonusIcons.GlobalDragonFoodBonusIcon,
        RewardType.LiveEventPremiumPass => BonusIcons.LiveEventPremiumPassIcon,
        RewardType.EmpireBuilder => "builder",
        RewardType.Glyph => reward.GlyphType.Icon,
        RewardType.StickerPack => reward.StickerAlbum?.GetPack(reward.StickerPackRarity)?.Icon ?? $"sticker-pack-{reward.StickerPackRarity}".ToLowerInvariant(),
        RewardType.StickerJoker or RewardType.StickerCard => reward.StickerAlbum?.JokerIcon ?? "joker",
        RewardType.StickerStarDust => reward.StickerAlbum?.StarDustIcon ?? "star-dust",
        _ => ReportUnsupported(reward),
    };

    static StaticSprite Find(SpriteAddressLocator.Address address) => Sprites.Find(address.value!);

    /// <summary>
    /// The first reward of the last tier: tiers [a], [b], [c, d] give c. Null if the pack is
    /// unknown, has no tiers, or its last tier has no rewards.
    /// </summary>
    static PlayerReward? LastOfPack(PlayerReward pack)
        => DataLoader.GetRewardsPackBySerialId(pack.itemId)?.tiers is [.., { rewards: [var first, ..] }] ? first : null;

    /// <summary>
    /// Uses the first battle currency that is converted to this energy type. First throws if there
    /// is none, so a new energy type needs a matching currency or a case of its own, like Train.
    /// </summary>
    static string? EnergyIcon(IPlayerEnergyManager.EnergyType type) => type == IPlayerEnergyManager.EnergyType.Train
        ? "dummy"
        : BattleCurrencySpriteIcons.GetBattleCurrencySprite(Enum.GetValues<BattleCurrencyType>().First(currency => currency.ToEnergyType() == type));

    /// <summary>
    /// A duration without a case of its own gets the 72-hour icon, so a new one must be added here.
    /// </summary>
    static string BoostIcon(XpBoostType type) => type switch
    {
        XpBoostType.MINUTES_15 => "xp-boost-15m",
        XpBoostType.HOURS_3 => "xp-boost-3h",
        XpBoostType.HOURS_6 => "xp-boost-6h",
        XpBoostType.HOURS_24 => "xp-boost-24h",
        _ => "xp-boost-72h",
    };

    /// <summary>
    /// The checks only decide what is logged. The name is the same in each case, so a shard with an
    /// unknown hero still gets an icon.
    /// </summary>
    static string NamelessShard(PlayerReward reward)
    {
        var id = reward.itemId;
        if (reward.AsCharacterBaseData is not { IsSupported: true } character)
            VududuzLogger.LogReportedErrorOnce($"Unknown hero shard id in rewards - {id}", $"UnknownHeroShard-{id}");
        else if (!character.HasShardArt)
            VududuzLogger.LogReportedErrorOnce($"Non-shard character in shard reward - {id} ({character.CharClass})", $"NonShardCharacterShard-{id}");
        return "hero-shard";
    }

    /// <summary>
    /// Returns null so that it can stand at the end of the `??` chain in NameOf. The reward is then
    /// shown with Placeholder.
    /// </summary>
    static string? ReportMissingItem(PlayerReward reward)
    {
        VududuzLogger.LogReportedErrorOnce($"Could not resolve itemData for reward itemId={reward.itemId}, var1={reward.var1}. Skipping icon load.",
            $"MissingItemData-{reward.itemId}-{reward.var1}");
        return null;
    }

    /// <summary>
    /// Logs a warning and gives no name, so that a reward type without a case in NameOf shows
    /// Placeholder instead of making the switch throw.
    /// </summary>
    static string? ReportUnsupported(PlayerReward reward)
    {
        VududuzLogger.LogWarning($"Unsupported reward type {reward.rewardType}");
        return null;
    }
}
