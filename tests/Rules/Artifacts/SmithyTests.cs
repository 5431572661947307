/*
 * Tests the two smithy dialogs, one for upgrading artifact levels and one for enchanting sub-stats
 * with glyphs. Give makes a weapon for a grown player, a dialog model is created for it, and the
 * tests compare what the dialog offers with what then happens to the piece and the gold. Both
 * models keep a selection that moves on after a successful action, and this is checked as well.
 */
using Game.Artifacts;
using Game.Artifacts.Smithy;
using Game.Players;
using Tests.Players;
using Xunit;
using static Game.Artifacts.Smithy.ArtifactAutoUpgradeOptions;
using static Game.Artifacts.Smithy.ArtifactEnchantDialogViewModel;

namespace Tests.Artifacts;

public sealed class SmithyTests : IDisposable
{
    readonly Household home = GrownPlayer.AtHome(30);

    public void Dispose() => home.Dispose();

    /// <summary>
    /// The goal is the next multiple of four, and the first steps go to the hammers. With 2
    /// hammers, levels 4 and 8 raise old sub-stats and level 12 brings a new one; with 4 hammers,
    /// level 16 still raises one. At level 16 nothing is left to unlock, so the text is null.
    /// </summary>
    [Theory]
    [InlineData(0, 0, Level4, "New at level 4")]
    [InlineData(2, 4, Level8, "Better at level 8")]
    [InlineData(2, 11, Level12, "New at level 12")]
    [InlineData(4, 12, Level16, "Better at level 16")]
    [InlineData(0, 16, OneLevel, null)]
    public void Steps_improve_the_sub_stats_of_the_hammers_then_bring_new_ones(int hammers, int level, ArtifactAutoUpgradeOptions next, string? text)
    {
        var piece = Give(hammers: hammers);
        while (piece.level < level) home.Get<IPlayerArtifactsManager>().UpgradeArtifact(piece);
        // Created after the upgrades, so the first selected goal already fits the level reached.
        var anvil = home.Create<ArtifactUpgradeDialogViewModel.Factory>().Create(piece);
        Assert.Equal((next, text, level < 16), (anvil.SelectedAutoUpgradeOption, anvil.LevelUnlockText, anvil.CanUpgrade));
    }

    /// <summary>
    /// The value 5 gets empty names in all three places instead of an exception.
    /// </summary>
    [Theory]
    [InlineData(OneLevel, "Upgrade 1 Level", "1 Level", "1Level")]
    [InlineData(Level8, "Upgrade to Level 8", "Level 8", "Level8")]
    [InlineData((ArtifactAutoUpgradeOptions)5, "", "", "")]
    public void A_goal_has_a_name_for_each_place_that_tells_of_it(ArtifactAutoUpgradeOptions goal, string title, string button, string analytics) =>
        Assert.Equal((title, button, analytics), (goal.ToTitleString(), goal.ToButtonString(), goal.ToAnalyticsName()));

    [Fact]
    public void A_run_of_blows_is_paid_at_once_or_not_begun()
    {
        var (piece, player) = (Give(hammers: 1), home.Player);
        var anvil = home.Create<ArtifactUpgradeDialogViewModel.Factory>().Create(piece);
        var (cost, _) = anvil.AutoUpgradeCost;
        // Leaves exactly one coin less than the whole run costs. The run must then be refused
        // outright, without the levels that the gold would have paid for.
        player.SpendGold((int)player.gold - cost + 1, "Test");
        Assert.Equal((ArtifactOperationError.InsufficientGold, 0), (anvil.PerformAutoUpgrade(), piece.level));
        player.AddGold(1);
        // With that coin added the price is met exactly: four levels, no gold left, and the goal
        // moves on to level 8.
        Assert.Equal((ArtifactOperationError.None, 4, 0L), (anvil.PerformAutoUpgrade(), piece.level, player.gold));
        Assert.Equal(Level8, anvil.SelectedAutoUpgradeOption);
    }

    [Fact]
    public void Glyphs_make_a_sub_stat_better_until_none_helps_any_more()
    {
        var (piece, glyphs) = (Give(rank: 3, hammers: 2), home.Get<IPlayerGlyphsManager>());
        foreach (var glyph in GlyphTypeExtensions.AllValidGlyphTypes)
            for (var rank = 1; rank <= 6; rank++) glyphs.AddGlyph(glyph, rank, 1000);      // enough for any random result
        var table = home.Create<Factory>().Create(piece);
        table.AutoSelectFirstAvailableGlyph();
        Assert.Equal(1, table.SelectedGlyphRank);
        // A piece of rank 3 accepts glyphs up to rank 3, however many higher ones the player owns.
        Assert.Equal([false, false, false, true, true, true], table.GlyphCells.Select(cell => cell.IsLocked));

        var last = 0f;
        // Takes the lowest rank that is still open. Ranks get locked once they can no longer help,
        // and when none is open the pattern fails and the loop ends.
        while (table.GlyphCells.FirstOrDefault(cell => !cell.IsLocked) is { Rank: > 0 and var lowest })
        {
            table.SelectGlyph(lowest);
            // Gold is added in each round, so that only the glyph limit can end the loop.
            home.Player.AddGold(1_000_000);
            Assert.Equal(GlyphEnchantError.None, table.Enchant(out _, out var before, out var after));
            // Each enchantment starts from the value the last one left, 0 at first, and a roll
            // never makes it worse.
            Assert.Equal((last, true), (before, after >= before));
            last = after;
        }
        Assert.True(table.IsMaxed(table.SelectedSubstatIndex));
        Assert.False(table.IsEnchantButtonInteractable);
    }

    [Fact]
    public void A_glyph_that_is_used_up_is_chosen_no_longer_and_a_sub_stat_comes_without_one()
    {
        // The grown player may already own glyphs, and the test needs exactly one of each rank.
        home.Player.data.GlyphInventory.Clear();
        var table = home.Create<Factory>().Create(Give(rank: 3, hammers: 4));
        // Not each sub-stat has a glyph. The last one that has is used, so a selection that jumps
        // back to the first would be noticed.
        var index = Enumerable.Range(0, table.EnchantableSubstatCount).Last(place => table.GlyphOf(place) is not null);
        for (var rank = 1; rank <= 3; rank++) home.Get<IPlayerGlyphsManager>().AddGlyph(table.GlyphOf(index)!.Value, rank, 1);
        table.SelectSubstat(index);
        // Choosing a sub-stat chooses no glyph; -1 means none, and the button stays off.
        Assert.Equal((-1, false), (table.SelectedGlyphRank, table.IsEnchantButtonInteractable));

        table.SelectGlyph(1);
        Assert.Equal(GlyphEnchantError.None, table.Enchant(out _, out _, out _));
        // The only glyph of rank 1 is spent. The sub-stat stays selected, but the dialog does not
        // move on to rank 2 or 3 by itself.
        Assert.Equal((index, -1, false), (table.SelectedSubstatIndex, table.SelectedGlyphRank, table.IsEnchantButtonInteractable));
    }

    ArtifactInstanceData Give(int rank = 1, int hammers = 0)
    {
        var artifacts = home.Get<IPlayerArtifactsManager>();
        var piece = artifacts.CreateNewArtifact(1, ArtifactType.Weapon, rank, hammers);
        artifacts.AddArtifactToPlayer(piece, new("Test"));
        return piece;
    }
}
