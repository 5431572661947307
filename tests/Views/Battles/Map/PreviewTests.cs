/*
 * Checks the preview of abilities, first as a bare scenario and then on its screen. Arrange builds
 * a scenario without visuals, so placement and play can be tested for many characters by the rules
 * alone. The last test opens the scene and goes through it by clicks: search, choose, play, and
 * wait for the scenario that replaces the played one.
 */
using Engine;
using Game.Battles.Board;
using Game.Battles.Preview;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Shell.Navigation;
using Tests.Screens;
using Xunit;

namespace Tests.Battles.Map;

[TestsScene(AbilityTestScene.Name)]
public sealed class PreviewTests : IDisposable
{
    readonly StartedGame started = new();

    PlayedGame Game => started.Game;

    public void Dispose() => started.Dispose();

    /// <summary>
    /// The first tile is the actor's and the others are those of the targets, in order. For melee
    /// they touch the actor's column, for the other ranges they begin further away.
    /// </summary>
    [Theory]
    [InlineData("aldric", CharacterAbilityRangeType.Melee, "2,2 3,2 3,3 3,1")]
    [InlineData("kaya", CharacterAbilityRangeType.Ranged, "1,2 5,2 4,3 4,1")]
    [InlineData("ember", CharacterAbilityRangeType.Unlimited, "1,2 6,2 5,3 5,1")]
    public void Targets_stand_as_the_range_of_the_ability_asks(string actor, CharacterAbilityRangeType rangeType, string tiles)
    {
        // A character is created only to find the index of its first ability with this range. The
        // scenario then creates its own from the id and the index.
        var index = AbilityPreviewScenario.CreateCharacter(started.Get<ICharacterFactory>(), Id(actor), null!).ContextData.AllCharacterAbilities
            .ToList().FindIndex(ability => ability.RangeType == rangeType);
        var scenario = Arrange(Id(actor), index, "rattler");
        Assert.Equal(tiles, string.Join(' ', scenario.Targets.Prepend(scenario.Actor).Select(scenario.TileOf).Select(tile => $"{tile.X},{tile.Y}")));
    }

    [Theory]
    [InlineData("rattler")]
    [InlineData("rootmother")]
    public void Every_ability_that_can_be_chosen_plays_to_its_end(string target)
    {
        foreach (var actor in CharacterPicker.CharacterBaseDatas)
            for (var index = 0; Arrange(actor.id, index, target) is { Ability: { } ability } scenario; index++)
            {
                scenario.Battle.BattleState.IsInstantBattle = true;
                // Passive abilities are arranged but not played. The exception is recorded rather
                // than thrown, so that the message can name the character and the ability.
                var error = ability.IsActiveAbility ? Record.Exception(() => Game.Host.Run(() => scenario.Play(default))) : null;
                Assert.True(error is null, $"{actor.displayName}, {ability.DisplayName}: {error}");
            }
    }

    [Fact]
    public void A_character_is_searched_and_chosen_plays_its_ability_and_stands_ready_again()
    {
        Game.Open(() => started.Get<ISceneNavigationService>().LoadScene(new(AbilityTestScene.Name, LoadMode.Single)));
        var (screen, engine, visuals) = (Game.Shown<BattlePreviewUI>()!, Game.Shown<BattlePreviewEngine>()!, Game.Shown<BattleMapVisuals>()!);

        Click(screen.actorPicker);
        Click(screen.actorPicker.searchField);
        // Part of the name in capitals has to be enough, and Single below demands that exactly one
        // character is left in the list.
        screen.actorPicker.searchField.OnText("AMBRO");
        Game.SavePicture("Preview-search");
        Click(screen.actorPicker.characterListView.Object.GetAll<CharacterPickerItem>(includeInactive: false).Single());
        Assert.Equal("ambrose", engine.Scenario!.Actor.BaseData.CharClass);

        Click(screen.playButton);
        // The second click follows at once, and the scenario is read after both, so the checks
        // follow the one that is really playing.
        Click(screen.playButton);
        var played = engine.Scenario;
        RunUntil(() => played.Targets[0].MissingHealth > 0);
        Game.SavePicture("Preview");
        // When the play is over, a new scenario takes the place of the played one. Its four
        // figures are the actor and three targets, unhurt again.
        RunUntil(() => engine.Scenario != played && visuals.DrawnCharacters.Count == 4);

        Assert.Equal(0, engine.Scenario.Targets[0].MissingHealth);
        started.RunUntil(() => visuals.Object.GetAll<HeroVisuals>(includeInactive: false).Count() == 4);      // the previous preview disappears when the next one is drawn
        Assert.Empty(Game.Host.Errors);
    }

    /// Figures are drawn by other threads, so the number of frames varies.
    void RunUntil(Func<bool> test) => started.RunUntil(test, seconds: 36_000);

    /// <summary>
    /// Clicks the middle of the thing on the stage, so it has to be visible and reachable like for
    /// a player.
    /// </summary>
    void Click(ISceneElement thing)
    {
        var point = thing.PointAt(thing.GetCenterWorldPoint());
        Game.Click(point.X, point.Y);
    }

    AbilityPreviewScenario Arrange(int actorId, int abilityIndex, string target) => new(actorId, abilityIndex, Id(target), started.Get<ICharacterFactory>(), visuals: null);

    /// <summary>
    /// Throws if no character that can be picked has this class, so a misspelt name fails here.
    /// </summary>
    static int Id(string figure) => CharacterPicker.CharacterBaseDatas.First(known => known.CharClass == figure).id;
}
