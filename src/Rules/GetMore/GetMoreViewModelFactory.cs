/*
 * Turns a request into the view model of the dialog. The public Find hands type and metadata to
 * the private overload, whose switch builds the model directly or through a helper for the type;
 * the public one then adds what comes from the request itself. Items that are identified by a type
 * and an id go through Item, and callers adjust its result using "with" where a single id is too
 * narrow. Texts, icons and owned amounts are read once, when the model is built, whereas
 * IsMatchingReward runs later, whenever a reward is tested.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Currencies;
using Game.PartySelection;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Rewards.Progressive;
using Game.StaticData;
using Game.StaticData.Icons;
using Game.Stickers;
using Game.Summons;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.GetMore;

using static GetMoreSourceType;                               // inside the namespace, since namespaces of features have the same names as some of the values

/// Creates the content of the dialog that shows where the player can get more of an item: the texts, the matching rewards, and the sources in the order of
/// display.
public sealed class GetMoreViewModelFactory(
    ILocalPlayerProvider players, IPlayerShardsManager shards, IPlayerArtifactsManager artifacts,
    IArtifactDataProvider sets, IProgressiveRewardsManager containers,
    IDragonFoodTextValueProvider food, IDragonSkillCurrencyTextValueProvider dragonSkillCurrency, IStickerAlbumManager albums)
{
    /// Null if there is no source for the item, or the request's metadata are invalid.
    public GetMoreGenericViewModel? Find(GenericGetMoreRequestedSignal request) => Find(request.type, request.metadata) is { } viewModel
        ? viewModel with
        {
            Subject = request.metadata,
            AmountNeeded = request.metadata is int and > 0 and var needed && IsCounted(request.type) ? needed : 0,
            IsInsufficientFunds = request.isInsufficientFunds,
        }
        : null;

    /// <summary>
    /// Only for these types is an int in the metadata a required amount. Elsewhere it is an id or a
    /// rank, which must not end up in AmountNeeded. A request for gold with 500, when the player
    /// owns 120, gives a MissingAmount of 380, but a request for shards with 500 means character
    /// 500 and leaves AmountNeeded at 0.
    /// </summary>
    static bool IsCounted(GetMoreType type) => type is GetMoreType.Gold or GetMoreType.Wood or GetMoreType.Iron;

    /// <summary>
    /// Each guard checks the kind of metadata before it is used, and a request that fails its guard
    /// falls through to the last arm and gives null. HeroSoul and Accessories have no guard, since
    /// missing metadata there means all ranks or all factions. Tuples are matched by length and
    /// their elements arrive boxed, so an optional element that was left out is null and sets no
    /// condition. For GenericCharacter, (null, faction, null) therefore accepts heroes of that
    /// faction with any rarity and class. The empty titles of both character types make a menu open
    /// instead of the dialog.
    /// </summary>
    GetMoreGenericViewModel? Find(GetMoreType type, object? subject) => type switch
    {
        GetMoreType.Gold => new(type, "GetMore.GoldTitle".Translate(), "GetMore.GoldDescription".Translate(),
            [Campaign, Shop, ProducingStructure, AssignBetterWorkers, ShopDiamonds, ShopOffer, DailyQuests, GuildShopItem, LiveEvent])
        {
            MainSprite = "gold",
            AmountOwned = players.Player.gold,
            IsMatchingReward = reward => reward is { rewardType: RewardType.gold, amount: > 0 },
        },
        GetMoreType.Wood => Material(type, WOOD_ITEM_ID),
        GetMoreType.Iron => Material(type, IRON_ITEM_ID),
        GetMoreType.ConstructionSpeedup => Item(type, "GetMore.ConstructionSpeedup.Title".Translate(), "GetMore.ConstructionSpeedup.Desc".Translate(),
            PurchaseableItemTypes.ConstructionSpeedup, ITEM_ID_CONSTRUCTION_SPEEDUP_1_MIN,
            [ShopOffer, LiveEvent, DailyQuests, WeeklyQuests, MonthlyQuests, Shop, SeasonalMiniEvents, Passes]) with
        {
            AmountOwned = ALL_CONSTRUCTION_SPEEDUP_ITEMS.Sum(id => players.Player.itemAmount(PurchaseableItemTypes.ConstructionSpeedup, id)),
            IsMatchingReward = reward => reward.IsConstructionSpeedup,
        },

        GetMoreType.SummonTokens when subject is SummonCurrency brew && brew.ToItemId() > 0 => Brew(brew),
        GetMoreType.DragonEggs when subject is SummonCurrency egg && egg.IsDragonSummonCurrency() => Egg(egg),
        GetMoreType.Heroes => new(type, "GetMore.HeroesTitle".Translate(), "GetMore.HeroesDescription".Translate(), [Shop, Summon, Campaign])
        {
            MainSprite = "heroes",
            AmountOwned = players.Player.AllCharacters.Count,
            IsMatchingReward = reward => reward.rewardType == RewardType.hero,
        },
        GetMoreType.SpecificCharacter when subject is int id => new(type, "", "", [Campaign, Summon, Barracks, DragonPit, LiveEvent, GuildBoss, Arena])
        {
            AmountOwned = PartyQuery.CountCopies(players.Player.AllCharacters, id),
            IsMatchingReward = reward => (reward.IsCharacterReward || reward.IsShardReward) && reward.itemId == id,
        },
        GetMoreType.GenericCharacter when subject is (var rarity, var faction, var characterClass) => new(type, "", "", [Campaign, Summon, LiveEvent])
        {
            IsMatchingReward = reward => reward.AsCharacterBaseData is { IsSupported: true, IsDragon: false } hero
                && (rarity is null || rarity.Equals(hero.Rarity)) && (faction is null || faction.Equals(hero.faction))
                && (characterClass is null || characterClass.Equals(hero.classId)),
        },
        GetMoreType.Shard when subject is int id && DataLoader.GetCharactersBaseDataByID(id) is { IsSupported: true } character => Shards(character),
        GetMoreType.JokerShards when subject is ObjectRarity rarity && IsDragonRarityHasJokerShard(rarity) => Item(
            type, "GetMore.JokerShards".Translate(), "Consumable.DragonJokerShard.Desc".Translate(("rarity", rarity.Translate())),
            PurchaseableItemTypes.JokerShard, DragonJokerShardRarityToItemId(rarity), [Passes, ShopOffer, Shop, DragonsShop, GuildShopItem]),

        GetMoreType.HeroSoul => Souls(subject as int? ?? 0),
        GetMoreType.XpTome when subject is CharacterClasses characterClass => Item(
            type, "GetMore.XpTitle".Translate(), GameConsts.GetMore.XP_DESCRIPTION(characterClass),
            PurchaseableItemTypes.XpTome, XpTomeItemIdForCharacterClass(characterClass),
            [ShopOffer, Rovuvode, Arena, GuildBoss, LiveEvent, Passes, Shop, DailyQuests, WeeklyQuests, MonthlyQuests]),
        GetMoreType.SkillScroll when subject is ObjectRarity rarity =>
            Item(type, GameConsts.GetMore.SKILL_SCROLL_TITLE(rarity), GameConsts.GetMore.SKILL_SCROLL_DESCRIPTION(rarity),
            PurchaseableItemTypes.SkillScroll, SkillScrollRarityToItemId(rarity), [ShopOffer, Shop, LiveEvent, Arena, GuildBoss, Passes]),
        GetMoreType.Potion when subject is (PotionClass potionClass, var size) => Potion(potionClass, size as PotionType?),
        GetMoreType.TalentItem when subject is (CharacterRoleCategory category, var size) => Rune(category, size as TalentItemType?),
        GetMoreType.RewardBooster when subject is RewardsBoosterType booster =>
            Item(type, "GetMore.RewardBoostersTitle".Translate(), GameConsts.GetMore.GetRewardBoostersDescription(booster),
            PurchaseableItemTypes.RewardsBooster, booster.Id(), [ShopOffer, Shop, LiveEvent, Passes]),
        GetMoreType.PillarsCurrency => new(type, "GetMore.PillarsCurrencyTitle".Translate(), "GetMore.PillarsCurrencyDescription".Translate(), [Arena])
        {
            MainSprite = "pillar-gold",
            IsMatchingReward = reward => reward.IsItemOf(PurchaseableItemTypes.PillarsCurrency),
        },

        GetMoreType.DragonCoins => Item(type, "GetMore.DragonCoins.Title".Translate(), "GetMore.DragonCoins.Desc".Translate(),
            PurchaseableItemTypes.DragonShopCurrency, ITEM_ID_DRAGON_SHOP_CURRENCY, [SummonDragons]),
        GetMoreType.GuildCurrency => Item(type, "GetMore.GuildCoinsTitle".Translate(), "GetMore.GuildCoinsDescription".Translate(),
            PurchaseableItemTypes.GuildShopCurrency, ITEM_ID_GUILD_SHOP_CURRENCY, [GuildBoss, GuildActivities, GuildShopInbox]),
        GetMoreType.DragonFood => Food(food.GetFoodColor()),
        GetMoreType.DragonTooth => Tooth(dragonSkillCurrency.GetRarity()),

        GetMoreType.Glyphs => new(type, "GetMore.GlyphsTitle".Translate(), "GetMore.GlyphsDescription".Translate(),
            [TowersArena, Passes, ShopOffer, Shop, LiveEvent, ArenaChests, SeasonalMiniEvents, ArenaBarrels, Rovuvode])
        {
            MainSprite = "glyph",
            IsMatchingReward = reward => reward.IsGlyphReward,
        },
        GetMoreType.Accessories => Accessories(subject as CharacterFaction?),
        GetMoreType.ArtifactSet when subject is int id && sets.GetSetData(id) is { } set => new(
            type, "GetMore.ArtifactsTitle".Translate(), GameConsts.GetMore.ARTIFACTS_BY_SET_DESCRIPTION(set.LocalizedName),
            [ShopOffer, Campaign, Rovuvode, ArenaChests, TowersArenaChests, Vazovidi, GuildBoss, Forge])
        {
            MainSprite = IconNameConverter.FromInlineSprite(set.Sprite),
            AmountOwned = Count(own => own.artifactSetId == id && own.artifactType.IsOfSetType(ArtifactSetType.Artifacts)),
            IsMatchingReward = reward => reward.IsArtifactReward && reward.ArtifactSetId == id,
        },
        GetMoreType.ArtifactType when subject is ArtifactType artifactType => new(
            type, GameConsts.GetMore.ARTIFACTS_BY_TYPE_TITLE(artifactType), GameConsts.GetMore.ARTIFACTS_BY_TYPE_DESCRIPTION(artifactType), [Campaign, Forge])
        {
            MainSprite = IconNameConverter.FromEnum(artifactType),
            AmountOwned = Count(own => own.artifactType == artifactType),
        },
        GetMoreType.SpecificArtifact when subject is (int id, ArtifactType artifactType) && sets.GetSetData(id) is { } set => new(
            type, GameConsts.GetMore.SPECIFIC_ARTIFACT_TITLE(artifactType),
            GameConsts.GetMore.SPECIFIC_ARTIFACT_DESCRIPTION(set.LocalizedName, set.Name, artifactType),
            [Campaign, Rovuvode, ArenaChests, TowersArenaChests, GuildBoss])
        {
            AsReward = PlayerReward.PlayerArtifactReward(id, rank: 1, artifactType, extraSubModifiers: 0),
            AmountOwned = Count(own => own.artifactSetId == id && (own.artifactType == artifactType || own.artifactType == ArtifactType.RandomArtifact)),
            IsMatchingReward = reward => reward.IsArtifactReward && reward.ArtifactSetId == id
                && (reward.ArtifactType == artifactType || reward.ArtifactType == ArtifactType.RandomArtifact),
        },
        GetMoreType.StickerPacks => new(type, "Stickers.GetMorePacksTitle".Translate(),
            "Stickers.GetMorePacksDescription".Translate(), [SeasonalMiniEvents, ShopOffer])
        {
            MainSprite = albums.ActiveAlbum?.GetPack(ObjectRarity.Rare)?.Icon ?? "sticker-card",
            AmountOwned = albums.ActiveAlbum is { } album ? albums.GetPendingPackCount(album.AlbumId) : 0,
            IsMatchingReward = reward => reward.IsStickerPackReward,
        },
        GetMoreType.StickerJokers => new(type, "Stickers.GetMoreJokersTitle".Translate(),
            "Stickers.GetMoreJokersDescription".Translate(("Max", albums.ActiveAlbum?.MaxHeldJokers ?? StickerAlbumConfigObject.DEFAULT_MAX_HELD_JOKERS)),
            [SeasonalMiniEvents, ShopOffer])
        {
            // Without an active album, the request still gets a view model: this icon falls back
            // to "joker", the limit in the description to the default, and the owned amount to 0.
            MainSprite = albums.ActiveAlbum?.JokerIcon ?? "joker",
            TopPanelCurrencies = [TopPanelCurrency.StickerJokers],
            AmountOwned = albums.ActiveAlbum is { } album ? albums.GetJokerCount(album.AlbumId) : 0,
            IsMatchingReward = reward => reward.IsStickerJokerReward,
        },
        _ => null,
    };

    /// <summary>
    /// Basis for things that are identified by an item type together with an id. Leaves MainSprite
    /// null, so the dialog takes its icon from AsReward, whose amount of 1 isn't the amount needed.
    /// A reward must match in both type and id, because itemId also holds the ids of characters and
    /// reward containers. Callers that accept several ids replace IsMatchingReward using "with";
    /// AsReward and AmountOwned then still refer to the one id passed here, unless they are
    /// replaced as well.
    /// </summary>
    GetMoreGenericViewModel Item(GetMoreType type, string title, string description, PurchaseableItemTypes itemType,
        int id, IReadOnlyList<GetMoreSourceType> sources) => new(type, title, description, sources)
        {
            AsReward = new(RewardType.item, 1, id, itemType),
            AmountOwned = players.Player.itemAmount(itemType, id),
            IsMatchingReward = reward => reward.IsItemOf(itemType) && reward.itemId == id,
        };

    /// <summary>
    /// The name of the enum value becomes part of the keys: Wood reads "GetMore.Wood.Title" and
    /// "GetMore.Wood.Description". Renaming a value, or calling this for another type, therefore
    /// needs texts with matching keys.
    /// </summary>
    GetMoreGenericViewModel Material(GetMoreType type, int id)
        => Item(type, $"GetMore.{type}.Title".Translate(), $"GetMore.{type}.Description".Translate(), PurchaseableItemTypes.ConstructionMaterial, id,
        [ProducingStructure, AssignBetterWorkers, SubstituteForDiamonds, ShopOffer, Shop, DragonsShop, GuildShopItem, TowersArena, LiveEvent, Passes]);

    /// <summary>
    /// Expects a currency with an item id above 0, which the switch in Find has checked. The
    /// sources depend on the currency: UNCOMMON has those of COMMON except DailyQuests, and a
    /// currency without its own arm gets the last list, which contains no Shop. All these
    /// currencies share the type SummonTokens, so AnalyticsTypeName is set to keep them apart in
    /// reports.
    /// </summary>
    GetMoreGenericViewModel Brew(SummonCurrency brew)
        => Item(GetMoreType.SummonTokens, "GetMore.SummonsTitle".Translate(), GameConsts.Summon.GET_MORE_SUMMON_TITLE(brew.Translate()),
        PurchaseableItemTypes.Collectible, brew.ToItemId(), brew switch
        {
            SummonCurrency.HERO_POOL => [ShopOffer, Shop, LiveEvent],
            SummonCurrency.COMMON => [ShopOffer, Shop, DailyQuests, WeeklyQuests, Passes, Campaign, Rovuvode, Arena, LiveEvent, Vazovidi, GuildBoss],
            SummonCurrency.UNCOMMON => [ShopOffer, Shop, WeeklyQuests, Passes, Campaign, Rovuvode, Arena, LiveEvent, Vazovidi, GuildBoss],
            SummonCurrency.PREMIUM => [ShopOffer, ProgressQuests, MonthlyQuests, Passes, Rovuvode, Arena, LiveEvent, Vazovidi, GuildBoss],
            SummonCurrency.VALOR => [ShopOffer, Shop, Passes, Rovuvode, Arena, MonthlyQuests, LiveEvent, Vazovidi, GuildBoss],
            SummonCurrency.HALLOWEEN or SummonCurrency.CHRISTMAS =>
                [ShopOffer, Passes, Rovuvode, Arena, LiveEvent, Vazovidi, GuildBoss, SeasonalMiniEvents],
            _ => [ShopOffer, Passes, Rovuvode, Arena, LiveEvent, Vazovidi, GuildBoss],
        }) with
        { AnalyticsTypeName = brew.GetAnalyticsName() };

    /// <summary>
    /// Expects a currency for summoning dragons, which the switch in Find has checked. As with
    /// Brew, the analytics name tells apart currencies that share one GetMoreType.
    /// </summary>
    GetMoreGenericViewModel Egg(SummonCurrency egg)
    {
        // The null title marks currencies that have no title text of their own; the translated
        // name of the currency is then used below. They all share one description.
        var (title, description) = egg switch
        {
            SummonCurrency.DRAGON_COMMON => ("GetMore.DragonEggsTitle", "GetMore.DragonEggsDesc"),
            SummonCurrency.DRAGON_FEATURED => ("GetMore.DragonEggsFeaturedTitle", "Consumable.GoldenEgg.Desc"),
            _ => (null, "Consumable.SeasonalEgg.Desc"),
        };
        // The order is the order of display, so the additional source for exclusively seasonal
        // eggs is appended at the end.
        IReadOnlyList<GetMoreSourceType> sources = [ShopOffer, Shop, GuildShopItem, LiveEvent, Passes, Rovuvode, Vazovidi];
        return Item(GetMoreType.DragonEggs, title?.Translate() ?? egg.Translate(), description.Translate(), PurchaseableItemTypes.Collectible, egg.ToItemId(),
            egg.IsExclusivelySeasonalDragonSummonCurrency() ? [.. sources, SeasonalMiniEvents] : sources) with
        { AnalyticsTypeName = egg.GetAnalyticsName() };
    }

    /// <summary>
    /// Expects a supported character, heroes and dragons alike; Find returns null for an unknown or
    /// unsupported id before it gets here. Whether it is a dragon decides the title, the sources
    /// and which rewards match.
    /// </summary>
    GetMoreGenericViewModel Shards(CharacterBaseData character)
    {
        var id = character.id;
        // A reward matches in one of three ways: it is shards of this character, it is a
        // progressive reward whose definition contains such shards, or it is the character itself,
        // which counts only for dragons. The itemId of a progressive reward is the id of its
        // definition, so its contents must be looked up; if there is no definition, the reward
        // doesn't match.
        return new(GetMoreType.Shard, (character.IsDragon ? "GetMore.DragonShardsTitle" : "GetMore.ShardsTitle").Translate(),
            GameConsts.GetMore.SHARDS_DESCRIPTION(character.LocalizedName),
            character.IsDragon
                ? [Campaign, ShopOffer, Shop, LiveEvent, SummonDragons, DragonsShop, DragonFusion, JokerShardRedeem]
                : [ShopOffer, Shop, LiveEvent, ArenaBarrels, Vazovidi, GuildBoss, Summon])
        {
            AsReward = PlayerReward.PlayerShardReward(id, 1),
            AmountOwned = shards.GetShardCount(id),
            IsMatchingReward = reward => IsShard(reward)
                || reward.IsProgressiveReward && containers.GetRewardDefinition(reward.itemId)?.rewards.Any(IsShard) == true
                || character.IsDragon && reward.IsCharacterReward && reward.itemId == id,
        };

        // Used for the reward itself and for the contents of a progressive reward. Contents are
        // checked one level deep, so a progressive reward inside another one isn't opened.
        bool IsShard(PlayerReward reward) => reward.IsShardReward && reward.itemId == id;
    }

    /// <summary>
    /// A rank below 1 stands for all ranks. Find passes 0 if the metadata isn't an int, so a
    /// request without metadata also ends up there.
    /// </summary>
    GetMoreGenericViewModel Souls(int rank)
    {
        IReadOnlyList<GetMoreSourceType> sources = [ShopOffer, LiveEvent, Passes, GuildBoss, Shop, DailyQuests, WeeklyQuests, MonthlyQuests];
        var title = "GetMore.HeroSoulsTitle".Translate();
        // All ranks together have no single item id, so that case sets a sprite instead of
        // AsReward and matches by item type alone. With rank 3, Item is used instead, and only the
        // soul item for rank 3 matches.
        return rank < 1
            ? new(GetMoreType.HeroSoul, title, "GetMore.HeroSoulsAllDescription".Translate(), sources)
            {
                MainSprite = "soul",
                IsMatchingReward = reward => reward.IsItemOf(PurchaseableItemTypes.HeroSoul),
            }
            : Item(GetMoreType.HeroSoul, title, GameConsts.GetMore.GetHeroSoulsDescription(rank),
                PurchaseableItemTypes.HeroSoul, HeroSoulItemIdForRank(rank), sources);
    }

    /// <summary>
    /// The size is optional. If it is null, the superior potion of the class supplies the icon and
    /// the owned amount, since Item needs one specific id. The matching gets the size as it was
    /// requested, including null, and not the substitute; otherwise a request without a size would
    /// be narrowed to superior potions.
    /// </summary>
    GetMoreGenericViewModel Potion(PotionClass potionClass, PotionType? size)
        => Item(GetMoreType.Potion, "GetMore.PotionTitle".Translate(), GameConsts.GetMore.GET_MORE_POTIONS_DESCRIPTION_TEXT(potionClass),
        PurchaseableItemTypes.Potion, PotionClassAndTypeToItemId(size ?? PotionType.Superior, potionClass),
        [ShopOffer, Shop, Rovuvode, PotionsMixer, LiveEvent, DailyQuests, WeeklyQuests, MonthlyQuests, Passes, GuildBoss]) with
        { IsMatchingReward = reward => IsRewardPotion(reward, size, potionClass) };

    /// <summary>
    /// Without a size, the expert rune supplies the icon and the owned amount, but runes of each
    /// size match: size ?? rune.type is then the rune's own type, so the comparison is true. With a
    /// size, only that size in the category matches. The item type is tested first, so that only
    /// ids of talent items are decoded; "is var" merely names the decoded result.
    /// </summary>
    GetMoreGenericViewModel Rune(CharacterRoleCategory category, TalentItemType? size)
        => Item(GetMoreType.TalentItem, "GetMore.TalentItemsTitle".Translate(), GameConsts.GetMore.GET_MORE_TALENT_ITEMS_DESCRIPTION(category),
        PurchaseableItemTypes.TalentItem, RoleCategoryAndTypeToItemId(size ?? TalentItemType.Expert, category),
        [ShopOffer, Shop, PhantomPortal, ExchangeTalentRunes, LiveEvent]) with
        {
            IsMatchingReward = reward => reward.IsItemOf(PurchaseableItemTypes.TalentItem) && ItemIdToTalentRoleCategoryAndType(reward.itemId) is var rune
                && rune.category == category && (size ?? rune.type) == rune.type,
        };

    /// <summary>
    /// The color comes from the food provider, not from the request, which carries no metadata for
    /// this type. Huge food supplies the icon and the owned amount, while the matching ignores the
    /// size and compares only the color. If an id can't be decoded to a color and size, the result
    /// is null and the reward doesn't match.
    /// </summary>
    GetMoreGenericViewModel Food(DragonFoodColor color) => Item(
        GetMoreType.DragonFood, "GetMore.DragonFoodTitle".Translate(("color", color.Translate())),
        "GetMore.DragonFoodDesc".Translate(("color", color.Translate())),
        PurchaseableItemTypes.DragonFood, ColorAndSizeToDragonFoodItemId(color, DragonFoodSize.Huge),
        [ShopOffer, DragonsShop, GuildShopItem, Rovuvode, TowersArena, LiveEvent, Passes]) with
    { IsMatchingReward = reward => reward.IsDragonFood && DragonFoodItemIdToColorAndSize(reward.itemId)?.color == color };

    /// <summary>
    /// As for food, the request doesn't say which item is meant; the provider chooses the rarity.
    /// The matching of Item is kept, so a tooth of another rarity, which has another id, doesn't
    /// count.
    /// </summary>
    GetMoreGenericViewModel Tooth(ObjectRarity rarity) => Item(
        GetMoreType.DragonTooth, "GetMore.DragonsSkillCurrencyTitle".Translate(("rarity", rarity.Translate())),
        "GetMore.DragonsSkillCurrency.Desc".Translate(("rarity", rarity.Translate())),
        PurchaseableItemTypes.DragonSkillCurrency, DragonsSkillCurrencyRarityToItemId(rarity),
        [ShopOffer, Shop, DragonsShop, GuildShopItem, LiveEvent, Passes, Rovuvode]);

    /// <summary>
    /// Null stands for accessories of all factions. A faction changes the description, the icon and
    /// the matching rewards, but not the title or the sources.
    /// </summary>
    GetMoreGenericViewModel Accessories(CharacterFaction? faction)
    {
        // Null means that the set doesn't matter. This is the case without a faction, and also if
        // the lookup gives a negative id. In the matching below, a null set is replaced by the
        // reward's own set id, so that the comparison is true. With set 12, a reward from set 12
        // matches and one from set 13 doesn't.
        var set = faction is { } own && sets.GetAccessorySetIdForCharacterFaction(own) is >= 0 and var id ? (int?)id : null;
        return new(GetMoreType.Accessories, "GetMore.AccessoriesTitle".Translate(),
            GameConsts.GetMore.ACCESSORIES_DESCRIPTION("GetMore.AccessoriesTitle".Translate()
                + (faction is { } requestedFaction ? $" ({requestedFaction.Translate()})" : "")),
            [LiveEvent, ShopOffer, Shop, GuildShopItem, Rovuvode])
        {
            // The sprite of a faction can be looked up only if one was requested, so the general
            // request has a fixed icon.
            MainSprite = faction is null ? "amulet" : new CharacterFactionInfo(faction.Value).sprite,
            AmountOwned = Count(own => own.artifactType.IsOfSetType(ArtifactSetType.Accessories)),
            IsMatchingReward = reward => reward.IsArtifactReward && reward.ArtifactType.IsOfSetType(ArtifactSetType.Accessories)
                && (set ?? reward.ArtifactSetId) == reward.ArtifactSetId,
        };
    }

    /// <summary>
    /// Goes through all artifacts of the player on each call. Callers use it while building the
    /// view model, so the number doesn't follow later changes.
    /// </summary>
    int Count(Func<ArtifactInstanceData, bool> fits) => artifacts.Artifacts.Values.Count(fits);
}
