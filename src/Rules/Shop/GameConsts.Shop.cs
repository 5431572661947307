/*
 * Supplies the shop's texts, and the ids by which offers are built and recognised. Texts are
 * looked up by key when they are read, some with numbers or names filled in. Ids are put together
 * from constants by small builder methods, and the fixed id lists are made with the same builders,
 * so that both agree. Those lists are created once, whereas OFFERS_LIST_IAP_ONLY goes through the
 * loaded game data and builds a new set at each access, so keep its result when checking many ids.
 */
using Game.Characters;
using Game.MiniEvents;
using Game.Offers;
using Game.Passes;
using Game.Players.Seasons;
using Game.Shop;
using Game.StaticData;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Shop
    {
        public const int SHOP_REFRESH_HOURS = 8;

        /// <summary>
        /// This and the texts below are properties, so a change of language shows at the next read.
        /// A static field would keep the text of its first use.
        /// </summary>
        public static string ThankYou => "Shop.ThankYou".Translate();
        public static string FreePack => "Shop.FreePack".Translate();
        public static string ShopUnavailableError => "Shop.ShopUnavailableError".Translate();
        /// <summary>
        /// The key differs from the member's name here and in several texts below, so search for
        /// the key when changing a translation.
        /// </summary>
        public static string PurchaseDelayedTitle => "Shop.PendingApproval".Translate();
        public static string PurchaseDelayedMessage => "Shop.PurchaseDelayed".Translate();
        public static string PurchaseBeingProcessedTitle => "Shop.ProcessingPurchase".Translate();
        public static string PurchaseInboxTitle => "Shop.PurchaseReady".Translate().With('!');
        public static string PurchaseErrorRetryTitle => "Shop.PurchaseError".Translate();
        public static string PurchaseErrorRetryText => "Shop.PurchaseErrorRetry".Translate();
        public static string Retry => "General.Retry".Translate();
        public static string Support => "General.Support".Translate();
        public static string PreparingYourLoot => "Shop.PreparingYourLoot".Translate();

        /// <summary>
        /// Without a name, a text that has no place for one is used, so a null or empty iapName
        /// leaves no gap in the message.
        /// </summary>
        public static string FORMAT_DELAYED_PURCHASE_INBOX_MSG(string? iapName)
            => iapName.IsNullOrEmpty() ? "Shop.ThankYouForYourPurchase".Translate() : "Shop.ThankYouForYourPurchaseOf".Translate(("iapName", iapName));

        /// The message for a failed purchase. Null if the player has cancelled it.
        public static string? PURCHASE_FAILED_MESSAGE(PurchaseFailureReason failureReason) => failureReason switch
        {
            PurchaseFailureReason.PurchasingUnavailable => "Shop.PurchaseFailed.Unavailable".Translate(),
            PurchaseFailureReason.ExistingPurchasePending => "Shop.PurchaseFailed.ExistingPending".Translate(),
            PurchaseFailureReason.ProductUnavailable => "Shop.PurchaseFailed.ProductUnavailable".Translate(),
            PurchaseFailureReason.UserCancelled => null,
            PurchaseFailureReason.PaymentDeclined => "Shop.PurchaseFailed.PaymentDeclined".Translate(),
            PurchaseFailureReason.DuplicateTransaction => "Shop.PurchaseFailed.DuplicateTransaction".Translate(),
            _ => PURCHASE_FAILED_UNKNOWN_MESSAGE((int)failureReason),
        };

        /// <summary>
        /// Also serves as the fallback of PURCHASE_FAILED_MESSAGE for reasons without a text of
        /// their own. The number in the message then still tells which reason it was.
        /// </summary>
        public static string PURCHASE_FAILED_UNKNOWN_MESSAGE(int failureReason)
            => "Shop.PurchaseFailedUnknownMessage".Translate(("failureReason", failureReason));

        /// <summary>
        /// Shows how much of an item's limit is used. For a total limit, the translation itself
        /// places both numbers. For the other types, the count is appended: 1 purchase of 3 a day
        /// gives the translated daily text followed by (1/3).
        /// </summary>
        public static string PurchaseLimitText(ShopItemLimitType purchaseLimitType, int purchaseLimit, int currentPurchaseCount)
        {
            if (purchaseLimitType == ShopItemLimitType.TotalPurchaseLimit)
                return "Shop.Limited".Translate(("purchased", currentPurchaseCount), ("inStock", purchaseLimit)).InCapitals();

            var allowance = purchaseLimitType switch
            {
                ShopItemLimitType.DailyPurchaseLimit => "Shop.PerDay".Translate(("limit", purchaseLimit)),
                ShopItemLimitType.WeeklyPurchaseLimit => "Shop.PerWeek".Translate(("limit", purchaseLimit)),
                ShopItemLimitType.MonthlyPurchaseLimit => "Shop.PerMonth".Translate(("limit", purchaseLimit)),
                _ => $"{purchaseLimit} ",
            };
            return $"{allowance} ({currentPurchaseCount}/{purchaseLimit})";
        }

        public static class Offers
        {
            public const string OFFER_STARTER_ID = "offer.starter";
            /// <summary>
            /// The id part for double passes below begins with this one, so a search for this text
            /// finds them too. Test for the double pass first where the difference matters.
            /// </summary>
            public const string LIVE_EVENT_PASS_OFFER_ID_SIGNIFIER = "event.pass";
            public const string LIVE_EVENT_DOUBLE_PASS_OFFER_ID_SIGNIFIER = "event.pass.double";
            public const int LIVE_EVENT_DOUBLE_PASS_MULTIPLIER = 2;
            public const string SERVER_BUNDLE_FORMAT = "server.bundle.{0}";
            /// <summary>
            /// Equals the id that ServerBundle builds for tier 0. That tier isn't in the list
            /// below, so DoesServerBundleExist(0) is false.
            /// </summary>
            public const string FREE_SERVER_BUNDLE_ID = "server.bundle.0";
            public const string MINI_EVENT_OFFER_SIGNIFIER = ".mini.event";
            public const string EXTRA_BUILDER_OFFER_ID_SIGNIFIER = ".extra.builder.";
            public const string REWARDED_AD_CURRENCY_OFFER_ID_SIGNIFIER = ".rewarded-ad.";

            public const string ARTIFACTS_LAYOUT_TYPE = "artifacts";
            public const string DEFAULT_LAYOUT_TYPE = "default";
            public const string BOX_8_LAYOUT_TYPE = "box.8";
            public const string PACK_BUILDER_DEFAULT_LAYOUT_TYPE = "pack-builder.default";
            public const string COMPOSITE_STACKED_LAYOUT = "stacked";
            public const string COMPOSITE_SIDE_BY_SIDE_LAYOUT = "sidebyside";

            /// <summary>
            /// Has 21 ids: tiers 1 to 10 one by one, 15 to 30 in steps of five, and 40 to 100 in
            /// steps of ten.
            /// </summary>
            public static readonly IReadOnlyList<string> ALL_REMOTE_BACKEND_OFFER_IDS =
                [.. new[] { 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 15, 20, 25, 30, 40, 50, 60, 70, 80, 90, 100 }.Select(ServerBundle)];

            /// The ids of all offers with a store product, including those of passes, seasons and mini events. Excludes bundles from the server, and the
            /// packs of the diamond mine and the guild shop.
            public static IReadOnlySet<string> OFFERS_LIST_IAP_ONLY => new HashSet<string>(
            [
                .. DataLoader.Table<OfferDataListObject>().Offers.Where(offer => offer.currency == PurchaseCurrency.Fiat).Select(offer => offer.id ?? ""),
                .. DataLoader.Table<OfferDataListObject>().Templates.BundleIds,
                .. DataLoader.Rows<MiniEventDataObject>().Values.SelectMany(one => one.Offers).Select(offer => offer.id ?? ""),
                .. DataLoader.Table<SeasonConfigsContainer>().Yearly.SelectMany(season => season.Season.Offers).Select(offer => offer.id ?? ""),
                .. DataLoader.Table<PassConfigurationsHolder>() is var passes
                    ? passes.PassConfigurations.SelectMany(pass => passes.GetPassOfferTemplatesBundleIds(pass.PassType)) : [],
            ]);

            public static string OfferDailyOfferSubtitle => "Shop.DailyOfferSubtitle".Translate();
            public static string NoOffers => "Shop.NoOffersAvailable".Translate();

            /// <summary>
            /// The date is inserted as it comes, so the caller must format it for the player.
            /// </summary>
            public static string DailyPackWithLimitDescriptionFormat(string lastCollectionDate)
                => "Shop.DailyRewardsUntil".Translate(("lastCollectionDate", lastCollectionDate));

            /// <summary>
            /// Tiers between the steps don't exist: 15 gives true, 12 gives false.
            /// </summary>
            public static bool DoesServerBundleExist(int tier) => ALL_REMOTE_BACKEND_OFFER_IDS.Contains(ServerBundle(tier));

            /// <summary>
            /// Epic gives client.outof.tooth.epic.20. Other rarities than these two give an empty
            /// string instead of null, so callers must check for that before they look up the
            /// offer.
            /// </summary>
            public static string InsufficientDragonToothOfferId(ObjectRarity rarity)
                => rarity is ObjectRarity.Epic or ObjectRarity.Legendary ? $"client.outof.tooth.{rarity.ToString().ToLowerInvariant()}.20" : "";

            static string ServerBundle(int tier) => string.Format(SERVER_BUNDLE_FORMAT, tier);

            public static class Popup
            {
                public const int MAX_OFFER_POPUPS = 1;
            }
        }

        public static class HeroUpgradeOffer
        {
            public const string ID_BASE = "offer.upgrade.hero";
            public const int BASIC_OFFER_INTERNAL_ID = 1;
            public const string LAYOUT_TYPE = "upgrade.hero";

            /// <summary>
            /// Contains one id for each of the five rarities, from offer.upgrade.hero.common.1 to
            /// offer.upgrade.hero.legendary.1. Ids built with another internal number aren't in it.
            /// </summary>
            public static readonly IReadOnlyList<string> ALL_OFFER_IDS =
            [
                .. new[] { ObjectRarity.Common, ObjectRarity.Uncommon, ObjectRarity.Rare, ObjectRarity.Epic, ObjectRarity.Legendary }
                    .Select(rarity => BuildOfferId(rarity, BASIC_OFFER_INTERNAL_ID)),
            ];

            /// <summary>
            /// Rare with number 2 gives offer.upgrade.hero.rare.2. The enum member's name becomes
            /// part of the id, so renaming a rarity changes the ids of its offers.
            /// </summary>
            public static string BuildOfferId(ObjectRarity rarity, int internalId) => $"{ID_BASE}.{rarity.ToString().ToLowerInvariant()}.{internalId}";
        }
    }
}
