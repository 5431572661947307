/*
 * Plays battles with the real content tables, to find what small drawn boards can't show.
 * ContentBattles creates each battle from a number, KindCoverage fights it and returns its story
 * as text, and equal stories mean equal battles. On this rest the tests for coverage of the rules,
 * parallel runs and saves. Others take single abilities from the tables and try them on a Board,
 * or let Browser select every available ability before the auto-battle decides.
 */
using Game.Battles;
using Game.Battles.Actions;
using Game.Battles.Atomics;
using Game.Battles.Automation;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.Saves;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using Game.StaticData;
using Infrastructure.Chance;
using Tests.Infrastructure;
using Xunit;
using static Game.Battles.Map.BattleTileHighlightType;

namespace Tests.Battles;

public class ContentBattleTests
{
    /// <summary>
    /// Shared by all tests here, and only read.
    /// </summary>
    static readonly GameStaticDataContainer content = RealContent.Tables;

    /// These modifiers are used, but never have an effect in the simulated battles.
    static readonly string[] withoutOccasion = ["BlockExtraTurns"];

    /// A thousand battles are usually enough. Each new hero changes all parties, so the rarest rules sometimes need four times as many.
    const int MostBattles = 10 * ContentBattles.Count;

    [Fact]
    public void The_game_s_own_fighters_use_everything_the_rules_know()
    {
        using var battles = new ContentBattles(content);
        using var reports = new Reports();
        var coverage = new KindCoverage();

        // Stops as soon as everything except the known exceptions has been used, so the limit of
        // 10,000 battles is reached only when something is really idle.
        for (var number = 0; number < MostBattles && coverage.Idle.Except(withoutOccasion).Any(); number++) coverage.Examine(() => battles.Create(number));

        // Fails with the names of whatever was left over, which shows the rule that no battle has
        // reached.
        Assert.Empty(coverage.Idle.Except(withoutOccasion));
        Assert.Empty(reports.Messages);
    }

    /// With any ability and at any place, the hero's own tile is never offered as a destination or target.
    [Fact]
    public async Task Every_skill_leaves_its_hero_marked_as_chosen()
    {
        using var battles = new ContentBattles(content);
        var wrong = new HashSet<string>();

        // Battles 0 to 29 are all ten parties on each of the first three stages, with seed 0.
        for (var number = 0; number < 30; number++)
        {
            var battle = battles.Create(number);
            using var engine = new BattleEngine(battle, new() { Automated = new Browser(battle, wrong) });
            await engine.Run();
        }

        // Lists all findings in the message, one per line, instead of stopping at the first.
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    /// Parallel battles share only the definitions of the characters.
    [Fact]
    public void Battles_side_by_side_end_as_they_do_one_after_the_other()
    {
        using var battles = new ContentBattles(content);
        var together = new string[34];

        // The numbers 0, 3, 6 up to 99 touch all ten stages and all ten parties. Each battle
        // writes to its own place in the array, so no lock is needed.
        RandomBattle.ForSeeds(together.Length, i => together[i] = Story(3 * i));

        // Creates the same battles anew, as a battle can be fought only once, and compares them in
        // order.
        Assert.Equal(Enumerable.Range(0, together.Length).Select(i => Story(3 * i)), together);

        string Story(int number) => KindCoverage.Fight(battles.Create(number));
    }

    /// One battle on each stage.
    [Fact]
    public void A_battle_is_rebuilt_from_its_save_alone()
    {
        using var battles = new ContentBattles(content);
        // Steps of 11 raise party and stage together: 0 is party 0 on stage 0, 11 is party 1 on
        // stage 1, and 99 is party 9 on stage 9.
        for (var number = 0; number < 100; number += 11)
        {
            var battle = battles.Create(number);
            var story = KindCoverage.Fight(battle);
            // The finished battle is saved with all its decisions, turned into text and read back,
            // so nothing can pass from the first battle to the second except through that text.
            Assert.Equal(story, KindCoverage.Fight(battles.Restore(BattleSave.Read(BattleSave.Of(battle).ToString()))));
        }
    }

    [Fact]
    public void A_dragon_without_a_place_stays_away_and_whoever_has_no_start_tile_stands_beside_one()
    {
        using var battles = new ContentBattles(content);
        var usual = battles.Create(0);
        // One start tile for each side and none for a dragon, though the player of the borrowed
        // battle info has one and brings a whole party.
        var map = new BattleMapData
        {
            TileList = content.BattleMaps["barrow-yew"].TileList,
            Waves = [new() { width = 6, height = 8, friendsStartingPositions = [new(2, 1)], enemiesStartingPositions = [new(2, 6)] }],
        };
        var battle = new BattleEngineUtils(usual.BattleInfo, map, new DefaultGameRandom(0));

        KindCoverage.Fight(battle);

        Assert.Equal((BattleInfoResult.Victory, null), (battle.BattleInfo.result, battle.BattleState.FriendlyDragon));
        // The log must show each hero with a place, including those for whom there was no start
        // tile.
        Assert.All(battle.BattleInfo.localPlayerStartingArmy, hero => Assert.Contains($"{hero.DisplayName}[p", battle.Log.GetLog()));
    }

    /// The hero has already moved, and could use a weak ranged attack instead.
    [Theory]
    [InlineData("talpa-from-below")]
    [InlineData("krix-for-the-queen")]
    [InlineData("gristle-pick-the-fattest")]
    public void The_auto_battle_leaps_at_whoever_is_out_of_reach_and_the_blow_lands(string name)
    {
        var known = content.CharactersBaseData.InitializedCharactersBaseDatas.SelectMany(hero => hero.characterAbilities ?? []).First(ability => ability.Id == name);
        // Copies only the range and the steps, so that no other property of the ability can keep
        // the hero from using it. The name is what the decision is recognized by.
        var leap = new CharacterAbilityBaseData { Id = name, DisplayName = name, RangeType = known.RangeType, Steps = known.Steps };
        // The tempting alternative: it reaches any distance, but with only 0.3 of the usual
        // attack.
        var pebble = Board.Ability(new BattleAtomicActionAttack { damageMultiplier = 0.3f, targetSelectionStrategy = Board.Single });
        // A new board for each question, since a board plays only one script. A stands on column 0
        // and c on 7, far beyond the movement range of 3.
        Board Begin() => new("A......c", Board.Teach('A', pebble, leap));

        Assert.Equal(name, Begin().Play().Ask('A', hasMovement: false).ability?.DisplayName);

        var board = Begin().Play(('A', leap, 'c'));
        // Column 6 is the tile next to c, so A has both arrived and struck.
        Assert.Equal((6, true), (board.PlaceOf('A').X, board['c'].CurrHealth < 1000));
    }

    /// Otherwise the ability's price and other effects would be wasted on a hero who still has his turn. A can only help B after B's attack.
    [Fact]
    public void Another_turn_is_offered_only_to_those_who_have_had_theirs()
    {
        // Takes abilities that a player uses himself, without a trigger, and that give turns to a
        // single chosen target.
        var gifts = content.CharactersBaseData.InitializedCharactersBaseDatas.SelectMany(hero => hero.characterAbilities ?? [])
            .Where(ability => ability.newTrigger == null && ability.Steps.SelectMany(step => step.Actions).OfType<BattleAtomicActionGainTurns>()
                .Any(gift => gift.targetSelectionStrategy is BattleAtomicActionTargetSelectionStrategySingle))
            .Select(known => new CharacterAbilityBaseData
            {
                Id = known.Id,
                DisplayName = known.Id,
                Category = known.Category,
                TargetType = known.TargetType,
                RangeType = known.RangeType,
                Steps = known.Steps,
            }).ToArray();
        // Needed because the check of all gifts would pass on an empty list.
        Assert.NotEmpty(gifts);
        Assert.All(gifts, gift =>
        {
            using var hand = new Hand(new("ABc", Board.Teach('A', gift)));
            // The gift is A's second ability, behind the strike, and index 1 is the tile of B.
            // While B still has his turn, the tile isn't offered.
            Assert.Equal('o', hand.Tap("A #2").Highlights[1]);
            // Here B attacks c first, and then A's gift may go to him.
            Assert.Equal('H', hand.Tap("B c A #2").Highlights[1]);
        });
    }

    /// Selects all abilities of all heroes, as a player would, and then lets the auto-battle decide.
    sealed class Browser(BattleEngineUtils battle, HashSet<string> wrong) : IBattlePlayerActionManager
    {
        /// <summary>
        /// Makes the real decisions, so the battle goes on as usual after the browsing.
        /// </summary>
        readonly AutomatedBattlePlayerActionManager autoActionManager = new(battle);
        readonly CommonBattleActionUtils actions = new(battle);

        public bool IsAutomated => true;

        public ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken)
        {
            // Enemies are skipped, as only the heroes' side is chosen by hand.
            if (!battle.BattleState.IsEnemyTurn)
            {
                // Must come first: it prepares the states from which the available abilities are
                // read.
                actions.InitializeCharacterAvailabilityStates();
                foreach (var hero in battle.BattleState.ActingTeamTurnCharacters)
                    foreach (var (ability, _) in actions.GetActionableAbilities(hero)) Choose(hero, ability);
            }
            return autoActionManager.GetPlayerAction(cancellationToken);
        }

        void Choose(ICharacter hero, CharacterAbility ability)
        {
            var highlights = new Dictionary<GridPosition, BattleTileHighlightType>();
            actions.PopulateAvailableActionsUIState(hero, ability, highlights, []);
            // Comes second, so that the marks of the chosen hero lie over those for destinations
            // and targets.
            battle.BattleMapManager.PopulateActiveCharacterTiles(hero, highlights);
            foreach (var position in battle.BattleMapManager.GetCharacterPositions(hero).Positions)
                if (highlights[position] is not (ActingCharacterSelected or ActingCharacterSelectedSupport or InstantSpawnAbility))
                    wrong.Add($"{hero.DisplayName}, {ability.DisplayName}: {highlights[position]}");
        }
    }
}
