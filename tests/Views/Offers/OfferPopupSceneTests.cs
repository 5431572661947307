/*
 * Lists samples of the offer popup for single, composite, dual, guild and self-made offers.
 * Prepare first replaces the content tables with ones that include the guild packs, and Dispose
 * ends that replacement. Offer then makes the view model from the game's own services when a
 * sample opens, and ShowHero waits until the picture is complete. Guild and Data adjust what
 * Bargains supplies.
 */
using Game.Offers;
using Game.Offers.Panels;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shop;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Clocks;
using Tests.Screens;
using static Game.Offers.CompositeOfferType;

namespace Tests.Offers;

public sealed class OfferPopupSceneTests : SceneTests, IDisposable
{
    /// <summary>
    /// Handle of the replaced tables, held from Prepare to Dispose. It is null when no sample was
    /// prepared.
    /// </summary>
    IDisposable? content;

    public override IEnumerable<Sample> Samples =>
    [
        Offer("Hero", bargains => bargains.Single(Data(bargains, "Rimeclaw’s Hoard", rewards: 3, "aldric", ribbon: "−60%"))),
        Offer("Dragon", bargains => bargains.Single(Data(bargains, "The Last Ember", rewards: 8, "moss"))),
        Offer("Chain", bargains => bargains.Composite(StringOffer, 3, 4, 5)),
        Offer("Row", bargains => bargains.Composite(SideBySideBuyChain, 1, 4, 6)),
        Offer("RowOrAll", bargains => bargains.Composite(SideBySideBuyOneOrAll, 2, 3, 8)),
        Offer("Column", bargains => bargains.Composite(StackedBuyOne, 2, 4, 7)),
        Offer("Grid", bargains => bargains.Composite(GridBuyChain, 1, 2, 3, 4, 1, 1)),
        Offer("Pass", bargains => bargains.Dual()),
        Offer("GuildCoins", bargains => bargains.Single(Guild(bargains, GameConsts.GuildShop.DAILY_PACK_ID, new(RewardType.dailyPack, 1, GameConsts.GuildShop.DAILY_PACK_SERIAL_ID)))),
        Offer("GuildDiamonds", bargains => bargains.Single(Guild(bargains, GameConsts.GuildShop.DIAMOND_PACK_OFFER_ID, new(RewardType.diamond, 300)))),
        Offer("PackBuilder", bargains => bargains.PackBuilder(groups: 3, choices: 5)),
    ];

    public void Dispose() => content?.Dispose();

    /// Adds the packs of the guild shop.
    protected internal override void Prepare(PlayedGame game) => content = DataLoader.Replace(RealContent.Tables.With(new PlayerRewardsPacksData
    {
        packs =
        [
            .. RealContent.Tables.RewardsPacksData.packs, Coins(GameConsts.GuildShop.DAILY_PACK_ID, GameConsts.GuildShop.DAILY_PACK_SERIAL_ID, amount: 60),
            Coins(GameConsts.GuildShop.DAILY_MEMBERS_PACK_ID, GameConsts.GuildShop.DAILY_MEMBERS_PACK_SERIAL_ID, amount: 15),
        ],
    }));

    /// <summary>
    /// Gives the same amount of guild coins on each of the days 1 to 20, so a pack with 60 a day
    /// comes to 1200.
    /// </summary>
    static PlayerRewardsPackData Coins(string id, int serialId, int amount) => new()
    {
        id = id,
        serialId = serialId,
        tiers = [.. Enumerable.Range(1, 20).Select(day => new PlayerRewardsTier([new(RewardType.item, amount, ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY)], day))],
    };

    /// <summary>
    /// The id is one of the guild shop's constants, not a free name. The rewards that Bargains put
    /// in are replaced by the single one given.
    /// </summary>
    static OfferData Guild(Bargains bargains, string id, PlayerReward reward)
    {
        var data = bargains.Data(id, "For all of us");
        (data.rewards, data.description) = ([reward], "Diamonds for you, and coins for everybody in the guild.");
        return data;
    }

    /// <summary>
    /// Services are asked for only when the sample opens, as they belong to that game's kingdom.
    /// </summary>
    static Sample Offer(string name, Func<Bargains, IBaseOfferPanelViewModel> make) => new(OfferPopupScene.Name, game =>
        make(new(game.Kingdom.Get<IAPBroker>(), game.Kingdom.Get<IOfferPanelLayoutViewModelFactory>(), GameClock.Current)))
    { Name = $"Offer-{name}", Then = ShowHero };

    /// Waits for the hero's picture, which is drawn after the panel has appeared.
    static void ShowHero(PlayedGame game)
    {
        // A hidden main reward means that the panel shows a hero in its place, whose avatar comes
        // later. With no such panel, or with the reward visible, there is no hero to wait for.
        if (game.Host.Scene.Root.GetAll<GenericShopOfferPanelView>(includeInactive: false).FirstOrDefault() is { mainReward.Object.ActiveSelf: false } panel) game.Until(() => panel.heroHolder.Avatar is not null, "the hero");
        game.Settled();
    }

    /// <summary>
    /// The title serves as the id, too, so two samples need different titles to stay separate
    /// offers. The character is given by name and looked up in the real content.
    /// </summary>
    static OfferData Data(Bargains bargains, string title, int rewards, string character, string? ribbon = null)
    {
        var data = bargains.Data(title, title, rewards);
        data.layout = [new() { characterId = RealContent.IdOf(character), background = "Offer_BG_Frost" }];
        (data.ribbon, data.subtitle) = (ribbon, "Only for three days");
        return data;
    }
}
