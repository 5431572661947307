/*
 * Checks the pages after a battle: what heroes gain on a victory, and which advice and cards a
 * defeat offers. Each test shapes the player's heroes, gear or progress first, presents a victory
 * or defeat, and then reads the page or follows a card to its destination. The constructor opens
 * the kingdom beforehand, since the cards lead to screens in it.
 */
using Engine;
using Engine.Input;
using Game.Altars;
using Game.Artifacts;
using Game.Artifacts.Dressing;
using Game.Campaign;
using Game.Characters;
using Game.Heroes.Card;
using Game.PartySelection;
using Game.Players;
using Game.Stages.AfterBattle;
using Game.Widgets.FloatingLabels;
using Infrastructure.Localization;
using Tests.Completion;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Stages;

public sealed class AfterBattleTests : IDisposable
{
    /// <summary>
    /// The test framework creates the class anew for each test, so heroes removed or progress
    /// cleared in one are back in the next.
    /// </summary>
    readonly StartedGame started = new(disk: GrownPlayer.Disk(1));

    public AfterBattleTests()
    {
        Game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(Game);
    }

    PlayedGame Game => started.Game;

    /// The advice below the consoling text.
    string Advice => Game.Shown<DefeatPopup>()!.motivationText.Text;

    public void Dispose() => started.Dispose();

    [Fact]
    public void The_bar_of_a_beginner_fills_in_steps_below_one_and_ends_on_what_was_gained()
    {
        var beginner = started.Get<ICharacterFactory>().CreateWithBaseInitials(RealContent.IdOf("pip"), started.Player);
        started.Player.AddCharacterToPlayer(beginner);
        var gain = beginner.ExperienceForNextLevel + 9;           // the second level needs 36 experience

        // The gain is handed over in two parts, gain - 4 and a bonus of 4, but the page must show
        // their sum.
        Game.Present(Game.Victory() with
        {
            CharactersData = new([beginner], [beginner], new Dictionary<int, GainedRewards> { [beginner.SerialId] = new(gain - 4, 4) }, [beginner.SerialId], Dragon: null),
        }).See("Level 1").See($"{gain} XP").See("Level 2").Host.Run(seconds: 2);

        // After the 36 for the second level, 9 are left, and 9 of 36 fill a quarter of the bar.
        Assert.Equal(.25f, Game.Shown<VictoryReasonCharacterView>()!.xpSlider.Part);
        // The page only shows the gain it was handed. The hero itself is not changed by it and
        // stays at level 1 without experience.
        Assert.Equal((1, 0), (beginner.Level, beginner.ExperienceTowardsNextLevel));
    }

    [Fact]
    public void What_five_heroes_beside_a_dragon_have_gained_has_room_between_its_neighbours()
    {
        ICharacter[] heroes = [.. started.Player.AllCharacters.Where(hero => !hero.IsDragon).Take(IPlayer.PARTY_MAX_SIZE)];
        var dragon = started.Get<ICharacterFactory>().CreateCharacterForPreview(RealContent.IdOf("ember"), isDragon: true);
        var experience = heroes.ToDictionary(hero => hero.SerialId, _ => new GainedRewards(Xp: 9_900, BonusXp: 0));
        Game.Present(Game.Victory() with { CharactersData = new(heroes, heroes, experience, Survivors: null, dragon) }).See("9,900 XP");

        // The pairs are ordered by X first, so Zip with Skip(1) compares each label with its
        // neighbour to the right. A label 60 wide, for instance, needs more than 65 to the next
        // one.
        var gains = Game.Shown<ReasonStageVictory>()!.characterViews.Select(view => (view.Object.Position.X, Width: view.xpText.Object.Size.X)).Order().ToList();
        Assert.All(gains.Zip(gains.Skip(1)), pair => Assert.True(pair.Second.X - pair.First.X > pair.First.Width + 5));
    }

    /// In the language with the longest text for it.
    [Fact]
    public void When_a_whole_party_gains_a_level_it_can_be_read_over_each()
    {
        using var russian = Texts.Replace(GameLanguages.Russian);
        var factory = started.Get<ICharacterFactory>();
        ICharacter[] heroes = [.. Enumerable.Range(0, IPlayer.PARTY_MAX_SIZE).Select(_ => factory.CreateWithBaseInitials(RealContent.IdOf("pip"), started.Player))];
        foreach (var hero in heroes) started.Player.AddCharacterToPlayer(hero);
        // Each hero gains exactly what its next level needs, so all of them rise and their labels
        // are shown together.
        var gains = heroes.ToDictionary(hero => hero.SerialId, hero => new GainedRewards(hero.ExperienceNeededForNextLevel, BonusXp: 0));
        Game.Present(Game.Victory() with { CharactersData = new(heroes, heroes, gains, [.. gains.Keys], Dragon: null) });

        FloatingLabel[] words = [];
        // The labels come and go, so they are caught in the moment when there is one for each
        // hero. The short run afterwards lets them move before they are measured.
        Game.Until(() => (words = [.. Game.Host.Scene.Root.GetAll<FloatingLabel>(includeInactive: false)]).Length == heroes.Length, "everybody's new level").Host.Run(seconds: .3);
        var places = words.Select(word => word.face.Bounds).OrderBy(place => place.Min.X).ToList();
        // Each pair is compared once. The places are sorted by their left edge, so a pair is
        // readable if the later one begins where the earlier one ends or beyond, or if their
        // heights differ by more than 28.
        Assert.All(places.Index(), one => Assert.All(places.Skip(one.Index + 1), next =>
            Assert.True(next.Min.X >= one.Item.Max.X || Math.Abs(next.Min.Y - one.Item.Min.Y) > 28)));
    }

    [Fact]
    public void After_a_defeat_the_card_for_ranks_leads_to_all_who_are_ready_for_one_even_at_home()
    {
        var factory = started.Get<ICharacterFactory>();
        var ready = Enumerable.Range(0, 2)
            .Select(_ => factory.CreateCharacter(RealContent.IdOf("pip"), level: 10, started.Player, rank: 1, 0, shouldCacheStats: false)).ToList();
        // Heroes of the grown save who could rank up are removed, so that only the two new ones
        // are ready. ToList is needed because the removal changes the collection that is being
        // searched.
        foreach (var hero in started.Player.AllCharacters.Where(started.Player.CanRankUpCharacter).ToList()) started.Player.RemoveCharacterFromPlayer(hero, force: true);
        foreach (var hero in ready) started.Player.AddCharacterToPlayer(hero);

        Game.Present(Game.Defeat()).See("Level up your heroes").Host.Run(seconds: 1);

        var way = Game.Shown<DefeatPopup>()!.defeatImprovementItems.Single(item => item.action == DefeatPopup.ImprovementAction.RankUpHero);
        Assert.Contains("Figure = pip", $"{way.templateImage.Picture}");
        Game.Tap("RANK UP").Until(() => Game.Stack.TopScreen?.Name == HeroCardScene.Name, "the hero's card");
        var card = Game.Shown<HeroCardView>()!.ViewModel!;
        // The card must open at the first of the two, and the other makes HasNextCharacter true.
        Assert.Equal((ready[0], true), (card.Character, card.HasNextCharacter));
    }

    [Fact]
    public void After_a_defeat_the_card_for_levels_leads_to_the_altar_where_its_hero_stands()
    {
        Game.Present(Game.Defeat()).See("Level up your heroes").Tap("LEVEL UP");
        // The altar counts as reached only when a hero stands on it, not as soon as its screen is
        // open.
        Game.Until(() => Game.Shown<AltarsView>()?.ShownAltar is { Type: AltarType.LevelUp, TargetCharacter: not null }, "the altar");
    }

    [Theory]
    [InlineData(true, "LevelUpHero EquipArtifact")]
    [InlineData(false, "EquipArtifact")]
    public void After_a_defeat_all_cards_stand_there_and_those_can_be_pressed_that_help_now(bool isAltarOpen, string helpful)
    {
        // Without anybody ready for a rank, that card can't help in either case. Clearing the
        // stage progress below also closes the altar, which takes the card for levels away and
        // leaves only the one for artifacts.
        foreach (var ready in started.Player.AllCharacters.Where(started.Player.CanRankUpCharacter).ToList()) started.Player.RemoveCharacterFromPlayer(ready, force: true);
        if (!isAltarOpen) started.Player.data.GetSagaProgressData(SagaDifficulty.Normal).stageProgresses.Clear();
        Game.Present(Game.Defeat()).See("Equip artifacts");
        var cards = Game.Shown<DefeatPopup>()!.defeatImprovementItems;
        // Cards that don't help now must still be shown. Only their buttons differ.
        Assert.All(cards, card => Assert.True(card.Object.IsActive));
        Assert.Equal(helpful, string.Join(' ', cards.Where(card => card.actionButton.Interactable).Select(card => card.action)));
    }

    [Fact]
    public void Whoever_lost_with_too_few_may_take_the_others_along()
    {
        var battle = Game.Battle("1-5", fighters: 1);
        // The party of one is saved under the key of this battle, so the choice of a party would
        // start from it, and "All together" has to fill it up.
        started.Get<IGameProgressManager>().PersistParty("", battle.PartyKeyPreset, battle.localPlayerStartingArmy.ToAssignments(byPosition: false));
        Game.Present(Game.DefeatIn(battle)).See("Try again").Settled().SavePicture("DefeatAlone");
        // One of five fought, so four stayed at home. The pattern also demands that the text
        // before it ends as a sentence and that the advice has its own line.
        Assert.Matches("[.!?]\n4 heroes stayed at home", Advice);
        Game.Tap("All together").See("Choose your party").Settled().SavePicture("DefeatAlone-Party");
        Assert.Equal(IPlayer.PARTY_MAX_SIZE, Game.Shown<PartySelectionView>()!.ViewModel!.SelectedCharacters.Count);
    }

    /// There are no cards in a land.
    [Fact]
    public void Whoever_lost_on_the_way_is_told_of_the_altar_at_home()
    {
        Game.Present(Game.DefeatIn(Game.Battle("1-5", isInLand: true))).See("Try again");
        Assert.EndsWith("\nAt home, the altar makes your heroes stronger.", Advice);
    }

    [Fact]
    public void The_page_of_a_defeat_knows_who_was_raised_from_it()
    {
        Game.Present(Game.Defeat()).See("Level up your heroes").Host.Run(seconds: 6);
        Game.Tap("LEVEL UP").Until(() => Game.Shown<AltarsView>()?.ShownAltar?.TargetCharacter is not null, "the altar");
        var hero = Game.Shown<AltarsView>()!.ShownAltar!.TargetCharacter!;
        // The need for the next level changes with each level, so it is read again in each round.
        // The hero rises by three levels while the defeat page waits below the altar.
        for (var level = 0; level < 3; level++) hero.GainExperience(hero.ExperienceNeededForNextLevel, default);

        // The level is read after the rise, so the page has to refresh its heroes when it is
        // uncovered.
        Game.Settled().Press(Key.Escape).See($"Level {hero.DisplayLevel}");
    }

    [Fact]
    public void After_a_defeat_the_card_for_gear_leads_to_what_a_hero_may_put_on()
    {
        var bag = started.Get<IPlayerArtifactsManager>();
        // Only boots are left in the bag, so the card has just one type of gear that it can lead
        // to.
        bag.DeletePlayerArtifacts([.. bag.Artifacts.Values.Where(piece => piece.artifactType != ArtifactType.Boots)]);
        Game.Present(Game.Defeat()).See("Level up your heroes").Settled().SavePicture("DefeatCards");
        Game.Tap("EQUIP").See("Take off all");
        var dialog = Game.Shown<ArtifactEquipDialogView>()!.ViewModel!;
        Assert.Contains(dialog.Character, started.Player.AllCharacters);
        Assert.Equal(ArtifactType.Boots, dialog.ArtifactType);
    }

    [Fact]
    public void After_the_first_defeat_a_card_explains_what_stands_below_the_fallen()
    {
        Game.Present(Game.Defeat()).See("Click the arrow below a hero*").Settled().SavePicture("DefeatTip");
        // Two presses of Escape leave the first defeat. The second is given a full second, so that
        // a tip that comes late would be noticed too.
        Game.Press(Key.Escape).Press(Key.Escape).Settled().Present(Game.Defeat()).See("Level up your heroes").Host.Run(seconds: 1);
        Game.Miss("Click the arrow below a hero*");
    }
}
