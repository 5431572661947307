/*
 * Checks the overlay above a character: health bar, predicted damage, shields and statuses. The
 * tests change the first enemy through the rules or hand a prediction to its overlay, then read
 * the texts and bar parts. Most of them run no frame in between, so the overlay has to follow the
 * character's changes at once.
 */
using Game.Battles.Automation;
using Game.Battles.Board.Overlay;
using Game.Characters;
using Game.Characters.Statuses;
using Game.StaticData;
using Xunit;

namespace Tests.Battles.Map;

public sealed class OverlayTests : IDisposable
{
    /// <summary>
    /// xUnit creates an instance of the class for each case, so no case sees the health or statuses
    /// of another one.
    /// </summary>
    readonly ShownBoard board = new();

    ICharacter Target => board.Enemies[0];
    BattleCharacterUIOverlay Overlay => board[Target].uiOverlay;

    public void Dispose() => board.Dispose();

    /// <summary>
    /// With 100 health, a loss of 30 to 50 leaves 50 for sure, 20 that may be lost and 30 that will
    /// be. Losses end at the 100 there are. Healing by 10 to 25 adds 10 and perhaps 15 more. Spared
    /// health moves from the third part to the second (20 and 80), but the label still says 100.
    /// </summary>
    [Theory]
    [InlineData(-30, -50, 50, 20, 30, "30")]
    [InlineData(-130, -150, 0, 0, 100, "100")]
    [InlineData(10, 25, 100, 10, 15, "10")]
    [InlineData(-100, -120, 0, 20, 80, "100", 20)]
    public void A_prediction_is_drawn_into_the_bar_and_written_above_it(int least, int most, int value, int second, int third, string label, int spared = 0)
    {
        Target.CurrHealth = 100;
        Overlay.ShowPrediction(new() { minHealthDelta = least, maxHealthDelta = most, sparedByWeakBlows = spared }, CharacterClassRelation.Neutral);
        board.Run(seconds: 1);

        var bar = Overlay.healthBar.hpBar.slider;
        // The bar holds fractions of the maximum health, which are turned back into points and
        // rounded to compare them.
        Assert.Equal([value, second, third], new[] { bar.Part, bar.Second, bar.Third }.Select(part => (int)MathF.Round(part * Target.MaxHealth)));
        Assert.Equal(label, Overlay.damageLabel.Text);

        board.Visuals.ClearAllPredictions();
        Assert.Equal((100f / Target.MaxHealth, 0, 0), (bar.Part, bar.Second, bar.Third));
    }

    [Fact]
    public void Who_could_have_more_health_is_no_longer_seen_as_unhurt()
    {
        var healthier = CharacterStatusBaseData.CreateTechnicalStatusData("Healthier", default, [CharacterModifier.Parse("ModifyMaxHealth * 1.25", null)]);
        // Raises only the maximum by a quarter. The bar has to divide by the new maximum as soon
        // as the status is added.
        Target.ContextData.AddStatus(healthier, new() { statusLifespan = StatusLifespan.Infinite }, true, true);
        Assert.Equal((float)Target.CurrHealth / Target.MaxHealth, Overlay.healthBar.hpBar.slider.Part);
    }

    /// <summary>
    /// The character has 5 shields. A loss of 8 is more than that and leaves the text empty, while
    /// a loss of 3 or a gain of 4 is written with its sign. Hiding the prediction brings back the
    /// 5.
    /// </summary>
    [Theory]
    [InlineData(-8, "")]
    [InlineData(-3, "-3")]
    [InlineData(4, "+4")]
    public void Shields_tell_what_they_would_gain_or_lose(int delta, string text)
    {
        Target.CurrShields = 5;
        Overlay.ShowPrediction(new() { shieldDelta = delta }, CharacterClassRelation.Neutral);
        Assert.Equal(text, Overlay.shieldAmountText.Text);
        Overlay.HidePrediction();
        Assert.Equal("5", Overlay.shieldAmountText.Text);
    }

    [Fact]
    public void The_prediction_that_tells_most_stays_though_the_rules_reuse_their_record()
    {
        // One record is filled three times, so an overlay that only kept the reference would end
        // up with 20. The 40 has to survive both the reuse and the smaller prediction that
        // follows.
        var reused = new ActionPredictionResultPerTarget();
        foreach (var damage in new[] { 10, 40, 20 })
        {
            reused.minHealthDelta = reused.maxHealthDelta = -damage;
            Overlay.ShowPrediction(reused, CharacterClassRelation.Neutral);
        }
        Assert.Equal("40", Overlay.damageLabel.Text);
    }

    /// <summary>
    /// Four statuses fill the four slots. With six, three are shown and the other three are counted
    /// as +3.
    /// </summary>
    [Theory]
    [InlineData(4, 4, "")]
    [InlineData(6, 3, "+3")]
    public void Statuses_that_find_no_slot_are_counted(int count, int shown, string extra)
    {
        string[] names = ["Attack Down", "Defense Down", "Slow", "Stunned", "Burning", "Attack Up"];
        // The technical status is added first and must neither take a slot nor be counted.
        foreach (var status in names.Take(count).Select(DataLoader.gamesStaticData.CharacterStatusesBaseData.GetStatus)
            .Prepend(CharacterStatusBaseData.CreateTechnicalStatusData("Unseen", default, [])))
            Target.ContextData.AddStatus(status!, new() { duration = 2 }, true, true);

        Assert.Equal(names[..shown], Overlay.statusesContainer.statusItems.Where(item => item.IsOn).Select(item => item.Status!.DisplayName));
        Assert.Equal(extra, Overlay.statusesContainer.extraStatusesText.Text);
    }

    [Fact]
    public void The_turns_left_of_a_status_count_down()
    {
        var status = DataLoader.gamesStaticData.CharacterStatusesBaseData.GetStatus("Attack Down")!;
        Target.ContextData.AddStatus(status, new() { duration = 2 }, true, true);
        // The time of decrease comes from the status itself, so that this call surely concerns it:
        // 2 turns become 1.
        Target.ContextData.DecreaseStatusDurations(status.DurationDecreaseTime);
        Assert.Equal("1", Overlay.statusesContainer.statusItems[0].durationLeftText.Text);
    }

    [Fact]
    public void It_no_longer_listens_to_the_character_that_it_showed_before()
    {
        var other = board.Enemies[1];
        Overlay.Init(other, isLocalPlayerHero: false, isBoss: false);
        // Even without a result the overlay now counts as predicting. That makes a leftover
        // subscription visible: the old character's change of health must not end the prediction,
        // while the death of the new one must hide the overlay.
        Overlay.ShowPrediction(null, CharacterClassRelation.Neutral);

        Target.CurrHealth = 1;
        Assert.True(Overlay.IsPredicting);
        other.CurrHealth = 0;
        Assert.False(Overlay.IsOn);
    }
}
