/*
 * Sells a daily coin pack that pays both the buyer and the other guild members. Read turns the
 * offer into a pair of packs, or null if the offer is of another kind, and both ShowRewards and
 * the calendar tooltip depend on its result. GuildCoins computes the amounts and texts from that
 * pair. Derived panels can reuse the layout through the generic Build, and replace ShowRewards or
 * Request.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Screens.Tooltips;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Offers.Panels;

/// An offer that also rewards the guild: shows the rewards of the buyer and of the other members.
public class GuildCoinsPackShopOfferPanelView : AbstractOfferPanelView<OfferPanelViewModel>
{
    const float CellSize = 112;

    [Inject] readonly IInfoTooltipManager tooltips = null!;

    public required Label titleText { get; init; }
    public required RewardCell myRewardCell { get; init; }
    public required RewardCell guildMembersRewardCell { get; init; }
    public required Label totalCoinsAmountText { get; init; }
    public required ActionButton purchaseButton { get; init; }
    public required ActionButton calendarButton { get; init; }
    public required SimpleBadgeView calendarBadge { get; init; }

    protected override string DefaultBackground => "Offer_BG_Tavern_Counter";

    public static GuildCoinsPackShopOfferPanelView Build(SceneObject root) => Build(root, parts => root.Add(new GuildCoinsPackShopOfferPanelView
    {
        background = parts.Scenery,
        giftButtons = [],
        titleText = parts.Title,
        myRewardCell = parts.Mine,
        guildMembersRewardCell = parts.Theirs,
        totalCoinsAmountText = parts.Text,
        purchaseButton = parts.Button,
        calendarButton = parts.Calendar,
        calendarBadge = parts.Days,
    }));

    /// <summary>
    /// Creates the shared controls and hands them to make, which decides the type of the panel. The
    /// scenery comes first, so that it lies behind everything else.
    /// </summary>
    protected static T Build<T>(SceneObject root, Func<Parts, T> make)
    {
        root.Top(OfferPanelElements.Width, 430);
        var scenery = root.Scenery();
        var calendar = root.IconButton("calendar", Palette.Purple, iconSize: 50).BottomRight(76, 76, x: -20, y: 20);
        return make(new(
            scenery, root.Text("", TextStyles.Title(42)).AutoSize(24).Top(610, 58, y: 14),
            Share(root, "Shop.Guild.You", x: -130), Share(root, "Shop.Guild.EachFriend", x: 130),
            root.Text("", TextStyles.Bright(22)).Rich().Wrapped().AutoSize(15).Bottom(600, 56, y: 120),
            root.ActionButton("", Palette.Green, textSize: 36).Bottom(280, 92, y: 20),
            calendar, calendar.Tag("", Palette.Purple).Top(y: -20)));
    }

    protected override bool IsAbout(OfferPanelViewModel shown, Offer offer) => shown.Id == offer.Id;

    protected override void OnCreate()
    {
        base.OnCreate();
        purchaseButton.Clicked += () =>
        {
            // Goes through Request and not directly to Buy, so a derived panel can change what a
            // click does.
            if (ViewModel is { } shown) Request(shown.Offer);
        };
        calendarButton.Clicked += () =>
        {
            // Reads the packs at the time of the click, so the tooltip belongs to the offer now
            // shown. A result from Read also proves that ViewModel is not null, which the use of
            // TitleText relies on.
            if (Read(ViewModel) is { } pack)
                tooltips.ShowTooltipUsingPayload(
                    new(calendarButton.Object, new() { Title = ViewModel!.TitleText, Description = pack.Tooltip, PositionOffset = new(0, -40) }));
        };
    }

    protected override void Show(OfferPanelViewModel offer)
    {
        titleText.Says(offer.TitleText);
        purchaseButton.ShowOffer(offer);
        ShowRewards(offer);
    }

    /// <summary>
    /// If the offer has no guild packs, only the calendar button is hidden; the cells and the text
    /// stay as they were. A missing first-day reward likewise leaves its cell untouched.
    /// </summary>
    protected virtual void ShowRewards(OfferPanelViewModel offer)
    {
        var pack = Read(offer);
        calendarButton.Object.SetActive(pack is not null);
        if (pack is null) return;
        if (pack.FirstDay is { } mine) myRewardCell.LoadReward(mine);
        if (pack.MembersFirstDay is { } theirs) guildMembersRewardCell.LoadReward(theirs);
        totalCoinsAmountText.RichText = pack.Text;
        calendarBadge.Init("General.DaysCount".Translate(("Days", pack.Days)), Palette.Purple);
    }

    protected virtual void Request(Offer offer) => Buy(offer);

    /// <summary>
    /// Three things must hold: the offer has a reward pack, its serial id leads to the daily guild
    /// pack, and the pack for members exists in the data. Otherwise the result is null.
    /// </summary>
    static GuildCoins? Read(OfferPanelViewModel? offer) =>
        offer?.RewardPack is { } reward && DataLoader.GetRewardsPackBySerialId(reward.itemId) is { id: GameConsts.GuildShop.DAILY_PACK_ID } pack
            && DataLoader.GetRewardsPackBySerialId(GameConsts.GuildShop.DAILY_MEMBERS_PACK_SERIAL_ID) is { } members
            ? new(pack, members) : null;

    /// <summary>
    /// The owner's label ends at 76 + 32 = 108, just above the cell at 112.
    /// </summary>
    static RewardCell Share(SceneObject root, string owner, float x)
    {
        root.Text(owner, TextStyles.Bright(24)).AutoSize(16).Top(240, 32, x, y: 76);
        return root.EmptyRewardCell(CellSize).Top(x: x, y: 112);
    }

    protected sealed record Parts(
        Engine.Drawing.SpriteGraphic Scenery, Label Title, RewardCell Mine, RewardCell Theirs,
        Label Text, ActionButton Button, ActionButton Calendar, SimpleBadgeView Days);

    /// The packs of an offer that gives guild coins each day: one for the buyer, and one for the other members of his guild.
    sealed record GuildCoins(PlayerRewardsPackData Pack, PlayerRewardsPackData MembersPack)
    {
        public PlayerReward? FirstDay => FirstDayOf(Pack);
        public PlayerReward? MembersFirstDay => FirstDayOf(MembersPack);
        /// <summary>
        /// Counts the tiers and does not look at their days values; a pack without tiers gives 0.
        /// </summary>
        public int Days => Pack.tiers?.Count ?? 0;
        public string Text => "Shop.Guild.CoinsPack.Desc".Translate(("myCoinsAmount", Sum(Pack)), ("matesCoinsAmount", Sum(MembersPack)), ("daysAmount", Days));
        public string Tooltip => "Shop.Guild.CoinsPack.Tooltip".Translate(
            ("dailyCoinsAmount", Amount(FirstDay)), ("dailyCoinsAmountMembers", Amount(MembersFirstDay)),
            ("totalCoinsAmount", Sum(Pack)), ("totalCoinsAmountMembers", Sum(MembersPack)),
            ("daysAmount", Days));

        /// <summary>
        /// Takes the first reward of the tier for day 1. The result is null if there is no such
        /// tier or it has no rewards, and Amount then shows 0.
        /// </summary>
        static PlayerReward? FirstDayOf(PlayerRewardsPackData pack) => pack.tiers?.Find(tier => tier is { days: 1, rewards: [_, ..] })?.rewards![0];
        static string Amount(PlayerReward? reward) => FormatCoins(reward?.amount ?? 0);
        /// <summary>
        /// Adds up the guild currency over all tiers and skips other rewards: tiers of 200, 200 and
        /// 300 coins give 700. Missing tiers or rewards count as empty, and Sum throws if the total
        /// exceeds an int.
        /// </summary>
        static string Sum(PlayerRewardsPackData pack) => FormatCoins((pack.tiers ?? []).SelectMany(tier => tier.rewards ?? [])
            .Where(reward => reward is { IsItem: true, itemId: ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY }).Sum(reward => reward.amount));
        static string FormatCoins(int coins) => coins.ToGameString(From1K, allowRounding: false);
    }
}
