/*
 * Holds an offer's definition together with the player's state for it, in one object that
 * MemoryPack saves. Offer wraps it, reads the definition and writes state such as
 * wasOfferedToPlayer, endTime and didPurchase. The order numbers identify fields in saved data, so
 * they must not be changed or reused, and a new field needs a new number.
 */
using Game.Battles.Map;
using Game.Campaign;
using Game.Characters;
using Game.Rewards;
using Game.Shop;
using MemoryPack;

namespace Game.Offers;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class OfferData
{
    /// <summary>
    /// Replaces uniqueId or analyticsId where they are null or empty.
    /// </summary>
    [MemoryPackOrder(0)] public string? id;
    /// <summary>
    /// With 0, IsFree is true, and purchases are neither reported nor added to purchasedAmount.
    /// </summary>
    [MemoryPackOrder(1)] public int tier;
    [MemoryPackOrder(2)] public PurchaseCurrency currency;
    [MemoryPackOrder(3)] public string? displayName;
    [MemoryPackOrder(4)] public string? subtitle;
    [MemoryPackOrder(5)] public string? ribbon;
    [MemoryPackOrder(6)] public string? featuredOfferBadge;
    /// <summary>
    /// From 1 on, Offer.InitEndTime counts the end from the start of the offer: 24 gives now plus
    /// 86,400,000 ms. Below 1, it uses offeringEndTime if the offering period is running.
    /// </summary>
    [MemoryPackOrder(7)] public int hours;
    [MemoryPackOrder(8)] public OfferPopupType popupType;
    [MemoryPackOrder(9)] public List<PlayerReward>? rewards;
    [MemoryPackOrder(10)] public List<RandomReward>? randomRewards;
    [MemoryPackOrder(11)] public bool wasGenerated;
    [MemoryPackOrder(12)] public bool wasOfferedToPlayer;
    /// <summary>
    /// A timestamp in milliseconds, which Offer.IsExpired ignores if isIndefinite is set.
    /// </summary>
    [MemoryPackOrder(13)] public long endTime;
    [MemoryPackOrder(14)] public bool didPurchase;
    [MemoryPackOrder(15)] public BattleScenery backgroundType;
    [MemoryPackOrder(16)] public long offeringStartTime;
    [MemoryPackOrder(17)] public long offeringEndTime;
    [MemoryPackOrder(18)] public OfferConditionType conditionType;
    [MemoryPackOrder(19)] public bool firstTimePurchaseOnly;
    [MemoryPackOrder(20)] public KeyAndEpisodeIndex episodeCondition;
    [MemoryPackOrder(21)] public string? stageCondition;
    [MemoryPackOrder(22)] public string? stageConditionAssetPath;
    [MemoryPackOrder(23)] public string? unlockPrevOfferId;
    [MemoryPackOrder(24)] public int playerLevelCondition;
    [MemoryPackOrder(25)] public string? uniqueId;
    [MemoryPackOrder(26)] public string? analyticsId;
    /// <summary>
    /// 0 means no limit. With 3, the offer is in stock while fewer than 3 purchases are counted.
    /// </summary>
    [MemoryPackOrder(27)] public int maxPurchaseAmount;
    /// <summary>
    /// Read it through Layout, which builds a default unless there is exactly one entry.
    /// </summary>
    [MemoryPackOrder(28)] public OfferLayoutDto[]? layout;
    [MemoryPackOrder(29)] public bool isBackendOffer;
    [MemoryPackOrder(30)] public bool isPromoted;
    [MemoryPackOrder(31)] public string? groupName;
    [MemoryPackOrder(32)] public OfferBubbleIconType bubbleIconId;
    [MemoryPackOrder(33)] public string? description;
    [MemoryPackOrder(34)] public bool isIndefinite;
    [MemoryPackOrder(35)] public long lastPopupTimestamp;
    [MemoryPackOrder(36)] public bool isFree;
    [MemoryPackOrder(37)] public long packExpiryTimestamp;
    [MemoryPackOrder(38)] public int calendarCollectionDayCondition;
    [MemoryPackOrder(39)] public UnlockItemType unlockItemRelation;
    [MemoryPackOrder(40)] public bool forceOverridingOfferData;
    [MemoryPackOrder(41)] public List<PlayerCoreSegments>? segments;
    [MemoryPackOrder(42)] public ObjectRarity summonRarity;
    [MemoryPackOrder(43)] public CharacterClasses summonClass;
    [MemoryPackOrder(44)] public bool canOfferAgain;
    [MemoryPackOrder(45)] public PackBuilderData? packBuilderData;
    [MemoryPackOrder(46)] public string? descriptionLocKey;
    [MemoryPackOrder(47)] public string? displayNameLocKey;
    [MemoryPackOrder(48)] public string? subtitleLocKey;
    [MemoryPackOrder(49)] public string? ribbonLocKey;
    [MemoryPackOrder(50)] public Dictionary<string, string>? localizationParams;
    [MemoryPackOrder(51)] public PlayerReward? matchingResource;
    [MemoryPackOrder(52)] public bool shouldForceAppearInBackendOfferTab;
    /// <summary>
    /// The numbers skip 53, which the version-tolerant format allows.
    /// </summary>
    [MemoryPackOrder(54)] public int cooldownHours;
    [MemoryPackOrder(55)] public int sort;
    [MemoryPackOrder(56)] public int castleLevelCondition;
    [MemoryPackOrder(57)] public long laterEndTime; // see DateTimeUtils.AdjustEndToClock

    /// <summary>
    /// Not saved, so it is 0 after loading and also after Copy, which goes through MemoryPack. For
    /// paid server offers, GetPurchasedAmount takes the larger of this and the local count: 1 here
    /// and 2 locally give 2.
    /// </summary>
    [MemoryPackIgnore] public int purchasedAmount;
    [MemoryPackIgnore] public CompositeOfferType? CompositeOfferType;
}
