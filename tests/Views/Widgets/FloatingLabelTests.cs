/*
 * Checks the labels that float up over heroes in battle and the short notices that pop up over
 * buttons: their words, their place on the stage, their reuse and their end. Each test hangs
 * labels on a header of no size, or on a neighbour, lets the headless stage run for a moment and
 * looks at what is active below it. The constructor wires the hero labels to a signal bus, through
 * which one test announces the end of a battle.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using Game.Battles;
using Game.Battles.Visuals;
using Game.Kit;
using Game.StaticData.Colors;
using Game.Widgets.FloatingLabels;
using Infrastructure.Signals;
using SkiaSharp;
using Xunit;

namespace Tests.Widgets;

public class FloatingLabelTests
{
    readonly HeadlessHost game = new();
    readonly IProjectContextSignalBus signals = new ProjectSignalBus();
    readonly FloatingLabelHeroWrapper labels;
    readonly SceneObject header;

    public FloatingLabelTests()
    {
        // Heal is the one entry in the colour table, and the one type whose colour a test
        // compares.
        var colors = new ColorsLibraryObject { Colors = new Dictionary<string, RgbaColor> { ["battle-label-heal"] = new(0, 255, 0, 255) } };
        labels = new(new(), colors, signals, game.Scene);
        header = game.Scene.Root.Child("Head").Center(0, 0);
    }

    /// <summary>
    /// The expected string has the image's text before the bar and the label's own words after it.
    /// An amount of 0 leaves no number, so damage of 0 gives just the bar.
    /// </summary>
    [Theory]
    [InlineData(HeroBattleLabelType.Heal, 250, 0, "|250")]
    [InlineData(HeroBattleLabelType.Critical, 250, 0, "|Critical! 250")]
    [InlineData(HeroBattleLabelType.Critical, 0, 120_000, "120K|Critical!")]
    [InlineData(HeroBattleLabelType.Damage, 0, 0, "|")]
    [InlineData(HeroBattleLabelType.ShieldAdded, 0, 2, "2|Shield")]
    public void A_label_tells_what_happened_and_how_much(HeroBattleLabelType type, int amount, int imageAmount, string expected)
    {
        labels.LoadLabelForType(header, type, amount, imageAmount);
        var label = header.GetAll<FloatingLabel>(includeInactive: false).Single();
        Assert.Equal(expected, $"{label.imageTextLabel.Text}|{label.textLabel.PlainText.ReplaceLineEndings(" ")}");
        if (type == HeroBattleLabelType.Heal) Assert.Equal(new SKColor(0, 255, 0), label.textLabel.Style.Color);
    }

    [Fact]
    public void A_label_stays_on_the_stage_when_its_hero_walks_to_the_edge()
    {
        labels.LoadLabelForType(header, HeroBattleLabelType.Provoked);
        // The hero moves only after its label is loaded, so a place worked out once at loading
        // isn't enough. The stage's origin is in its middle, so half its width is the right edge.
        header.Position = new(header.StageSize.X / 2, 0);
        game.Run(seconds: .3);
        Assert.InRange(header.GetAll<FloatingLabel>(includeInactive: false).Single().content.PointBounds.Max.X, 0, header.StageSize.X);
    }

    [Fact]
    public void Labels_go_by_themselves_and_are_used_again()
    {
        labels.LoadLabelForType(header, HeroBattleLabelType.Provoked);
        var first = header.Children.Single();
        game.Run(seconds: 2);
        Assert.Empty(header.Children);
        labels.LoadLabelForType(header, HeroBattleLabelType.ShieldAdded);
        // The very same object must come back, although the second label is of another type.
        Assert.Same(first, header.Children.Single());
    }

    [Fact]
    public void A_notice_that_is_asked_for_again_takes_the_place_of_the_first()
    {
        // There is no audio here, which is why the notices in these tests are popped with
        // playSound false.
        IQuickLabelPopper notices = new QuickLabelPopper(audio: null!, game.Scene);
        foreach (var notice in (string[])["Locked", "Full", "Locked"]) notices.PopQuickLabel(header, notice, playSound: false);
        // The second "Locked" doesn't revive the first but replaces it, and so stands after
        // "Full".
        Assert.Equal(["Full", "Locked"], header.GetAll<FloatingLabel>(includeInactive: false).Select(label => label.textLabel.Text));
    }

    [Fact]
    public void A_notice_isnt_covered_by_what_stands_beside_the_touched_button()
    {
        new QuickLabelPopper(audio: null!, game.Scene).PopQuickLabel(header, "Locked", playSound: false, position: null, color: null, icon: null, scale: 1);
        // Added to the root after the notice, the neighbour would normally be drawn over it; the
        // notice must still come last.
        game.Scene.Root.Text("Neighbour", TextStyles.Body(20)).Center(100, 100);
        game.Run(seconds: .3);
        Assert.Equal(["Neighbour", "Locked"], game.StageInspector.Words);
    }

    [Fact]
    public void A_notice_doesnt_come_back_with_the_screen_on_which_it_was()
    {
        new QuickLabelPopper(audio: null!, game.Scene).PopQuickLabel(header, "Locked", playSound: false, position: null, color: null, icon: null, scale: 1);
        header.SetActive(false);
        game.Run(seconds: .5);
        header.SetActive(true);
        Assert.Empty(header.Children);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void At_the_end_of_a_battle_all_return_and_none_finishes_later()
    {
        // The signal must clear all 17 at once, without a frame in between. The run after the next
        // label gives any leftover ending the time to do harm, by taking that label away or
        // raising an error.
        for (var i = 0; i < 17; i++) labels.LoadLabelForType(header, HeroBattleLabelType.Damage, amount: i);
        signals.Fire(new BattleSceneUnloadingSignal());
        Assert.Empty(header.Children);
        labels.LoadLabelForType(header, HeroBattleLabelType.Damage, amount: 1);
        game.Run(seconds: .5);
        Assert.Single(header.Children);
        // Inactive labels count too: 16 are found below the root, fewer than the 17 that were
        // shown, and one is taken off.
        Assert.Equal(15, game.Scene.Root.GetAll<FloatingLabel>(includeInactive: true).Count() - 1);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.4f)]
    public void Neighbours_make_way_for_each_other_and_who_is_alone_stays(float zoom)
    {
        // Two neighbours share the place 112 and the others stand only 112 apart, so the words
        // would cover each other if none gave way.
        float[] columns = [-112, 0, 112, 112];
        var board = game.Scene.Root.Child("Board").Center(0, 0);
        board.Scale = new(zoom);
        foreach (var x in columns) labels.LoadLabelForType(board.Child("Neighbour").Center(0, 0, x, y: -400), HeroBattleLabelType.CannotBeKilled);
        labels.LoadLabelForType(header, HeroBattleLabelType.CannotBeKilled);
        game.Run(seconds: .4);

        var words = game.Scene.Root.GetAll<FloatingLabel>(includeInactive: false).Select(label => label.textLabel).ToArray();
        // The centre serves as the top of each rectangle. As the labels are of one type, this
        // shifts them alike and doesn't change which ones overlap.
        var letters = words.Select(word => SKRect.Create(word.Bounds.Min.X, word.GetCenterWorldPoint().Y, word.Object.Size.X * zoom, word.Style.Size * zoom)).ToArray();
        // Each rectangle meets itself, so a single match means that it touches no other.
        Assert.All(letters, one => Assert.Single(letters, one.IntersectsWith));
        Assert.Equal(default, header.GetAll<FloatingLabel>(includeInactive: false).Single().content.Position);
    }

    [Fact]
    public void Over_somebody_at_the_edge_it_stays_on_the_stage()
    {
        header.TopLeft(0, 0, x: 10, y: 5);
        labels.LoadLabelForType(header, HeroBattleLabelType.Critical, amount: 1250);
        var (min, max) = header.GetAll<FloatingLabel>(includeInactive: false).Single().content.Bounds;
        // These bounds are measured from the middle of the stage with y upwards, so the left edge
        // is -360 and the top 800.
        Assert.True(min.X > -360 && max.Y < 800, $"{min} {max}");
    }
}
