/*
 * Checks how rewards look in list cells and in result cells: amount text, background colour,
 * ranks, name and icon. One table of sample rewards drives the main check, is compared with the
 * reward types that have a granter, and fills the cells of a saved picture. The remaining tests
 * look at the real content's items and chests, at the differences between the two cell designs and
 * at artifact colours. The real content tables are swapped in for the length of each test, and the
 * samples depend on them.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Art.Landscapes;
using Game.Artifacts;
using Game.Characters;
using Game.Empire;
using Game.Passes;
using Game.Players.Boosts;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Grants;
using Game.Rewards.Looks;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Widgets.Pictures;
using Game.Wording;
using Game.Wording.Abilities;
using Infrastructure.Localization;
using Tests.Players;
using Xunit;

namespace Tests.Rewards;

public sealed class RewardLookTests : IDisposable
{
    const int Emberwing = 734;

    /// <summary>
    /// Must be in place before Table is read, since its rows look up heroes by id. Table is
    /// computed at each access, so a row gives a new reward object each time and changes to one
    /// don't reach the next.
    /// </summary>
    readonly IDisposable content = DataLoader.Replace(RealContent.Tables);

    /// Each reward type with its amount, colour, ranks, name and icon in the cell of a list.
    static (PlayerReward Reward, string Amount, string Color, (int, int)? Ranks, string Name, string? Icon)[] Table =>
    [
        (new(RewardType.gold, 1700), "1.7K", "reward-gold", null, "GOLD", "gold"),
        (new(RewardType.gold, 5) { amountRange = new(200, 3000) }, "200-3K", "reward-gold", null, "GOLD", "gold"),
        (new(RewardType.xp, 250), "250", "reward-player-xp", null, "XP", "xp-player"),
        (new(RewardType.diamond, 1), "", "reward-diamond", null, "DIAMONDS", "diamond"),
        (new(RewardType.item, 3, 936), "3", "reward-hero-soul", (3, 3), "HERO SOUL 3", "hero-soul-3"),
        (new(RewardType.item, 2, 1077), "2", "rarity-rare", null, "*", "speed-up-1h"),
        (PlayerReward.PlayerRewardHero(RealContent.IdOf("aldric"), heroLevel: 12, heroRank: 2), "Hero!", "*", (2, 2), "Sir Aldric", null),
        (PlayerReward.PlayerRewardHero(Emberwing), "Dragon!", "rarity-rare", (1, 1), "Emberwing", null),
        (new(RewardType.dailyPack, 1), "PACK", "reward-default", null, "Daily pack", "calendar"),
        (new(RewardType.energy, 30, 800), "30", "text-shiny-blue", null, "Energy", "energy"),
        (new(RewardType.energy, 2, 807), "2", "text-shiny-blue", null, "Arena Tickets", "ticket-arena"),
        (PlayerReward.PlayerChanceBoxReward(ChanceRewardType.BlitzChest, 4), "", "reward-default", null, "Epic blitz chest", "blitz-chest-4"),
        (PlayerReward.PlayerArtifactReward(9001, 2, ArtifactType.Helmet, 1, maxRank: 4, maxExtraSubModifiers: 2), "*", "rarity-epic", (2, 4), "*", "helmet"),
        (PlayerReward.PlayerXpBoostReward(Enum.GetValues<XpBoostType>()[^1]), "", "reward-player-xp", null, "XP BOOST (15 MINUTES)", "xp-boost-15m"),
        (PlayerReward.PlayerShardReward(Emberwing, 2), "2", "rarity-rare", null, "Emberwing shards", null),
        (PlayerReward.PlayerShardReward(ShardHero, 1), "", "rarity-legendary", (1, 1), "*", null),
        (PlayerReward.PlayerAnvilReward(ObjectRarity.Epic, rank: 3), "", "rarity-epic", (3, 3), "Epic anvil", "anvil-epic"),
        (PlayerReward.PlayerAnvilReward(ObjectRarity.Rare, (2, 4), amount: 2), "2", "rarity-rare", (2, 4), "Rare anvil", "anvil-rare"),
        (new(RewardType.PassPoints, 40, (int)PassType.DragonPass), "40", "reward-bg-battle-pass-mission-points", null, "*", "pass-points-dragon"),
        (new(RewardType.PremiumPass, 1, (int)PassType.ForgePass), "", "reward-bg-premium-battle-pass", null, "*", "pass-premium-forge"),
        (new(RewardType.ElitePass, 1), "", "elite-pass-bg-color", null, "*", "elite"),
        (new(RewardType.GlobalBonus, 20, (int)PassType.DragonPass), "+20%", "text-shiny-green", null, "Dragon food", "meat"),
        (new(RewardType.LiveEventPremiumPass, 3), "3x", "reward-bg-premium-battle-pass", null, "Event booster", "crown"),
        (new(RewardType.EmpireBuilder, -1), "", "rarity-legendary", null, "*", "builder"),
        (new(RewardType.EmpireBuilder, 120), "*", "rarity-rare", null, "*", "builder"),
        (PlayerReward.PlayerGlyphReward(GlyphType.MultiplyAttack, rank: 4), "1", "rarity-epic", null, "ATK% Glyph (rank\u00A04)", "glyph-attack-percent"),
        (PlayerReward.PlayerStickerPackReward(1, ObjectRarity.Uncommon), "", "rarity-uncommon", null, "*", "sticker-pack-uncommon"),
        (PlayerReward.PlayerStickerJokerReward(1), "", "rarity-legendary", null, "*", "joker"),
        (PlayerReward.PlayerStickerCardReward(1, 1), "", "rarity-common", null, "*", "joker"),
        (PlayerReward.PlayerStickerStarDustReward(1, 15), "15", "rarity-rare", null, "*", "star-dust"),
    ];

    /// <summary>
    /// Takes the lowest matching id from 1 to 800. Ids without a character give null and fail the
    /// pattern, and First throws if the content has no shard hero in that range.
    /// </summary>
    static int ShardHero => Enumerable.Range(1, 800).First(id => DataLoader.GetCharactersBaseDataByID(id) is { IsShardCharacter: true });

    /// <summary>
    /// Ends the replacement of the tables, so that it doesn't reach into other tests.
    /// </summary>
    public void Dispose() => content.Dispose();

    /// A star stands for a text from another feature, which must only exist.
    [Fact]
    public void Every_type_has_its_amount_colour_stars_name_and_icon() => Assert.All(Table, row =>
    {
        var name = GameConsts.InfoTooltips.TitleAndDescriptionForReward(row.Reward).Title;
        // Amounts are shortened, so 1700 gold reads 1.7K. A range wins over the amount: 5 gold
        // with a range of 200 to 3000 reads 200-3K.
        Fits(row.Amount, row.Reward.AmountText());
        Fits(row.Color, row.Reward.BackgroundColorKey(RewardCellDesign.OnePiece));
        Fits(row.Name, name);
        // A row with a star would accept the general reward name as well, so a type that falls
        // back to it is caught here.
        Assert.NotEqual("Consumables.GeneralReward.Name".Translate(), name);
        // Ranks are a pair from lowest to highest. A fixed rank repeats itself, as (3, 3) for the
        // epic anvil, while the rare one spans (2, 4). Null means that the cell has no ranks.
        Assert.Equal(row.Ranks, row.Reward.Ranks(RewardCellDesign.OnePiece));
        // Characters and shards are left out of the icon lookup, and their rows must therefore
        // hold null.
        Assert.Equal(row.Icon, row.Reward is { IsCharacterReward: true } or { IsShardReward: true } ? null : RewardUtils.Icon(row.Reward));

        // A star accepts any text but the empty one. An empty wanted text is compared exactly, so
        // those rows demand that no amount is shown.
        static void Fits(string wanted, string found) => Assert.True(wanted == "*" ? found != "" : wanted == found, $"\"{found}\" in place of \"{wanted}\"");
    });

    [Fact]
    public void The_table_knows_every_type_that_can_be_given()
    {
        // The granters come from the services of a player's game, which is needed here for nothing
        // else.
        using var home = GrownPlayer.AtHome(1);
        // A type counts as given when the registry finds a granter for a plain reward of it with
        // amount 1.
        var given = Enum.GetValues<RewardType>().Where(type => home.Get<RewardGranterRegistry>().For(new(type, 1, 0, 0)) is not null);
        // A new type with a granter fails here until it gets a row in Table. The two types named
        // here are exempt and need none.
        Assert.Empty(given.Except([RewardType.npc, RewardType.energyCap]).Except(Table.Select(row => row.Reward.rewardType)));
    }

    [Fact]
    public void Every_item_and_every_chest_has_its_pictures_and_its_colour()
    {
        Assert.All(DataLoader.GetConsumbaleItems(), item =>
        {
            // The icon reference doubles as the failure message, so a missing picture is named in
            // the result.
            Assert.True(DrawingLibrary.HasIcon(item.iconRef), item.iconRef);
            // The colour must exist as a key in the colour library, not merely be filled in.
            Assert.Contains(item.rewardBackgroundColorKey, DataLoader.Table<ColorsLibraryObject>().Colors.Keys);
        });
        // A chest needs both its closed and its opened picture. The message names the chest, not
        // which of the two is missing.
        Assert.All(DataLoader.Table<ChestDefinitions>().chests, chest =>
            Assert.True(DrawingLibrary.HasIcon(chest.spritePack.closedSpriteRef!) && DrawingLibrary.HasIcon(chest.spritePack.openedSpriteRef!), chest.analyticsName));
    }

    [Fact]
    public void The_cell_of_a_result_ranks_glyphs_and_not_shards()
    {
        // In a list cell the same kinds of reward behave the other way round: there glyphs have no
        // ranks and the shards of this hero show (1, 1).
        Assert.Equal((4, 4), PlayerReward.PlayerGlyphReward(GlyphType.AddAttack, rank: 4).Ranks(RewardCellDesign.ContentBased));
        Assert.Null(PlayerReward.PlayerShardReward(ShardHero, 5).Ranks(RewardCellDesign.ContentBased));
        // No game is started here, and star dust of album 1 gets the legendary colour. The list
        // cell gives the same reward the rare one.
        Assert.Equal("rarity-legendary", PlayerReward.PlayerStickerStarDustReward(1, 15).BackgroundColorKey(RewardCellDesign.ContentBased));
    }

    /// The colour is that of the inventory. If the artifact isn't determined yet, it is that of its rarity.
    [Theory]
    [InlineData(ArtifactType.Helmet, "#C2483C")]
    [InlineData(ArtifactType.RandomArtifact, null)]
    public void An_artifact_stands_on_the_colour_of_its_set(ArtifactType type, string? color)
    {
        var cell = new SceneObject("Place").RewardCell(PlayerReward.PlayerArtifactReward(2, 1, type, 0));
        // A helmet has a colour of its own, given as a hex value. A random artifact has null in
        // its row and is expected to fall back to the colour of its rarity, here common.
        var wanted = color is null ? DataLoader.Table<ColorsLibraryObject>().GetColor("rarity-common") : RgbaColor.Parse(color, null);
        Assert.Equal(wanted, cell.GetBackgroundColor());
    }

    [Fact]
    public void An_album_names_the_colour_behind_its_star_dust()
    {
        // The album is looked up in a running game, so one must exist before the colour is asked
        // for.
        using var started = new StartedGame();
        var dust = PlayerReward.PlayerStickerStarDustReward(albumId: 0, 15);
        // The colour of the album counts in the result cell only. The list cell stays with the
        // rare colour, as in Table.
        Assert.Equal("text-shiny-yellow", dust.BackgroundColorKey(RewardCellDesign.ContentBased));
        Assert.Equal("rarity-rare", dust.BackgroundColorKey(RewardCellDesign.OnePiece));
    }

    /// Saves pictures of both kinds of cells, with each type and state.
    [Fact]
    public void All_cells_in_a_picture()
    {
        using var started = new StartedGame();
        var game = started.Game.Host;
        // The player has to exist before the cells are built.
        game.Run(() => Task.FromResult(started.Player));
        var page = game.Scene.Root.Child("Cells").Fill();
        page.Paint(new LandscapePicture("star-burst")).Fill();
        page.RewardsPanel(cellSize: 100, spacing: 14).Top(700, 770).ShowRewards([.. Table.Select(row => row.Reward)]);
        // Table is read by position here. The last five rows are the glyph and the four sticker
        // rewards, and row 16 is the epic anvil. A row added at the end or before row 16 changes
        // what this panel shows.
        page.RewardsPanel(cellSize: 100, spacing: 14, kind: RewardCellDesign.ContentBased).Top(700, 140, y: 770).ShowRewards([.. Table[^5..].Select(row => row.Reward), Table[16].Reward]);

        var (states, gems) = (page.Grid(columns: 4, spacing: 40).Top(660, 0, y: 960), new PlayerReward(RewardType.diamond, 20));
        var sold = PlayerReward.PlayerArtifactReward(1, 3, ArtifactType.Boots, 0);
        // Set before the cell is built, so that the artifact is drawn as sold for 250 gold.
        sold.sellForGold = 250;
        RewardCellOptions[] options =
        [
            new() { shouldShowCollectedOverlay = true }, new() { labelData = new FloatingLabelData("First win") }, new() { hideAmount = true },
            new() { labelData = new CustomLabelData(ILabeledData.LabelType.TopLeftBadge, "2x", "rarity-epic") }, new() { removeRewardFrame = true },
        ];
        // One cell per option, all with the same 20 diamonds, so that the states differ in nothing
        // but the option.
        foreach (var state in options) states.RewardCell(gems, size: 135, state);
        states.RewardCell(sold, size: 135);
        // Row 7 is the dragon Emberwing, drawn once as new and once with the label of a first win,
        // the second entry of options.
        states.RewardCell(Table[7].Reward, size: 135, new() { showNewBadge = true });
        states.RewardCell(Table[7].Reward, size: 135, options[1]);
        states.RewardCell(gems, size: 135).SetPremium(true);
        // Row 15 holds the shards of ShardHero, with a bar filled to 12 of 30.
        states.RewardCell(Table[15].Reward, size: 135).Face.ShowBar(12, needed: 30);
        states.EmptyRewardCell(size: 135).LoadRangedReward(new(gems, 5, 1200));
        // Covers a true range, 5 to 12, beside two whose ends are equal, 1000 and 4.
        page.SimpleRewards().Bottom(300, 84, x: -180, y: 20).LoadRangedRewards([new(gems, 5, 12), new(Table[0].Reward, 1000, 1000), new(Table[15].Reward, 4, 4)]);
        // A negative amount, so that the picture also has a loss.
        QuickRewardCell.LoadQuickReward(new(RewardType.gold, -50), page, new(120, -760));

        // Gives the cells time to appear before the picture is taken.
        game.Run(seconds: .4);
        using var picture = game.Picture(pixelsPerUnit: 1.5f);
        Picture.Save(picture, "RewardCells");
        // Apart from the saved picture, which is for the eye, this is the test's one check:
        // building and drawing the cells reports no error.
        Assert.Empty(game.Errors);
    }
}
