/*
 * Plays whole turns through Hand and checks what a player would see and cause: the lit tiles, the
 * described character, the places and the health afterwards. Draw makes a board from one line of
 * text, and Cast gives each letter its range, size and abilities. Two theories cover the common
 * cases, one for the highlights after some taps and one for the resulting action. The facts below
 * them cover interruptions: statuses, reactions, a death on the way, the end of a turn, the auto
 * battle and a retreat.
 */
using Game.Battles;
using Game.Battles.Actions;
using Game.Battles.Actions.Arrivals;
using Game.Battles.Actions.Statuses;
using Game.Battles.Targets;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Xunit;

namespace Tests.Battles;

/// Characters by letter. All can move two tiles. R shoots three tiles far. H heals at the same range, and also heals all. W hits an area around its target, and
/// all enemies, as s does. C charges. Q hits all adjacent characters. N attacks the nearest one. D doubles its target's attacks. K hits all in range. g is
/// large.
public class HandPlayTests
{
    /// Highlights: o selectable · @ selected, + also a target of itself · m reachable · X attack now, x after moving · H, h the same for help · ? no line of
    /// sight · i inspected · ! in danger · % hit there · * range of help
    [Theory]
    [InlineData("who can act", "A.B..b", "", "o.o...", "")]
    [InlineData("move", "..... A.... ....b", "A", "mm... @mm.. mm...", "A")]
    [InlineData("no second move", "A..b", "A 2,0", "..@X", "A")]
    [InlineData("strike now", "Ab.", "A", "@X.", "A")]
    [InlineData("strike after a walk", "A..b.c", "A", "@mmx..", "A")]
    [InlineData("through a friend", "AB.b", "A", "@omx", "A")]
    [InlineData("blocked", ".#.. A#.b .#..", "A", "m... @... m...", "A")]
    [InlineData("mud ends the way", "A~..b", "A", "@m...", "A")]
    [InlineData("shoot", "R..b..c", "R", "@mmX...", "R")]
    [InlineData("out of sight", ".R#b", "R", "m@.?", "R")]
    [InlineData("heal", "H..AB...b", "H #2", "+mmHh....", "H")]
    [InlineData("area", ".b. W.c", "W #2", "mx. @mx", "W")]
    [InlineData("all at once", "W...b.c", "W #3", "@mm!X!X", "W")]
    [InlineData("help for all", "H.A..b", "H #3", "+mH!!!", "H")]
    [InlineData("only the one who is struck", "N..c.b", "N #2", "@mmX!!", "N")]
    [InlineData("stamp", "..#c .Qb.", "Q #2", "mm.. m+%.", "Q")]
    [InlineData("nobody to stamp on before a walk", "Q..b", "Q #2", "@mm.", "Q")]
    [InlineData("a double beside its model", "..Db.", "D #2", "mm@X.", "D")]
    [InlineData("no room for a double", "..Db", "D #2", "mm@.", "D")]
    [InlineData("big target", "..... A..g.", "A", "mm... @mmx.", "A")]
    [InlineData("big target from two sides", ".... .Ag.", "A", "mmx. m@X.", "A")]
    [InlineData("another hero", "A.B...b", "A B", "om@mm..", "B")]
    [InlineData("let go", "A...b", "A A", "o....", "")]
    [InlineData("beside the map", "A...b", "A 9,9", "o....", "")]
    [InlineData("an enemy's reach", "A.....b", "A b", "o..!!!i", "b")]
    [InlineData("an enemy who strikes everywhere", "A........s", "s", "o.....!!!i", "s")]
    [InlineData("a charge without a way", ".A#.C#b", "", ".o..-..", "")]
    [InlineData("a tile", "A....b", "b 3,0", "o..i..", "tile")]
    [InlineData("seen enough", "A....b", "b b", "o.....", "")]
    [InlineData("from looking to acting", "A....b", "b A", "@mm...", "A")]
    [InlineData("one who has acted", "B...Ab", "A b A", "o...i.", "A has acted")]
    [InlineData("nobody to delete", "A...b", "A delete", "@mm..", "A")]
    public void Taps_light_the_tiles(string name, string drawing, string taps, string highlights, string panel)
    {
        // The hand must exist before health is changed, because creating it runs the battle up to
        // the first choice, when the heroes who may act are known. They are halved so that there
        // is something to heal. The name is part of both sides of the comparison only to appear in
        // a failure.
        var board = Draw(drawing);
        using var hand = new Hand(board);
        foreach (var hero in board.Battle.BattleState.FriendlyActingCharacters) hero.CurrHealth /= 2;
        hand.Tap(taps);
        Assert.Equal((name, highlights, panel), (name, hand.Highlights, hand.Panel));
    }

    /// Z waits in a corner, so that the enemies' turn doesn't begin.
    [Theory]
    [InlineData("A...b", "A 2,0", "A 2,0", "")]
    [InlineData("A..b.", "A b", "A 2,0", "b")]
    [InlineData("R..b.", "R b", "R 0,0", "b")]
    [InlineData("HAB.b", "H #2 B", "H 0,0", "B")]
    [InlineData("W.bc.", "W #2 b", "W 1,0", "bc")]
    [InlineData("N..c.b", "N #2 b", "N 0,0", "")]
    [InlineData("N..c.b", "N #2 c", "N 0,0", "c")]
    [InlineData("W.b.c", "W #3 use", "W 0,0", "bc")]
    [InlineData("K..b.", "K #2 use", "K 2,0", "b")]
    [InlineData("Kb..c", "K #2 use", "K 0,0", "b")]
    [InlineData("W.b.c", "W #3 1,0 c", "W 1,0", "bc")]
    [InlineData("A.g..", "A 2,0", "A 1,0", "g")]
    public void Taps_make_the_action(string drawing, string taps, string place, string changed)
    {
        // The drawing becomes the bottom row, so all expected places have y = 0, while Z stands
        // three rows above.
        var board = Draw($"Z.... ..... ..... {drawing}");
        using var hand = new Hand(board);
        // Z is left out, as only letters of the drawing are compared.
        var before = drawing.Where(char.IsLetter).ToDictionary(letter => letter, letter => board[letter].CurrHealth);
        // A healer's case needs a wounded B, or healing would change nothing. Both the board and
        // the remembered value become 100, so that the wound itself doesn't count as a change.
        if (drawing.Contains('H')) before['B'] = board['B'].CurrHealth = 100;
        hand.Tap(taps);

        // The first letter of the expected place says who is looked up: "W 1,0" means that W has
        // ended on that tile.
        Assert.Equal(place, $"{place[0]} {board.PlaceOf(place[0]).X},{board.PlaceOf(place[0]).Y}");
        // Lists everyone whose health differs, whether hurt or healed. In "W.bc." W walks to 1,0
        // and strikes b, and the area around b includes c, which gives "bc".
        Assert.Equal(changed, string.Concat(before.Keys.Where(letter => board[letter].CurrHealth != before[letter])));
    }

    [Fact]
    public void A_provoked_hero_goes_for_the_one_who_provoked_it_unasked()
    {
        // Skipping the heroes' turn lets b taunt A from two tiles away. In the next turn A walks
        // from 3 to 4 and strikes b without a tap, passing over c, who stands right beside it.
        // Enemies can't move, so the places are certain. Z is walled in but its storm reaches
        // everywhere, so the team still has a choice and the turn stops for the highlights to be
        // read.
        var provoke = new BattleAtomicActionApplyStatus { status = Board.Status("provoked", ModifierType.Provoke), duration = 2, targetSelectionStrategy = Board.Single };
        var board = new Board("Z#cA.b", (letter, plain) => plain with
        {
            MovementRange = char.IsUpper(letter) ? 2 : 0,
            AbilityRange = 2,
            characterAbilities = letter == 'b' ? [Ability("taunt", CharacterAbilityRangeType.Ranged, provoke)] : letter == 'Z' ? [Storm] : [TrialBattle.Strike],
        });
        using var hand = new Hand(board).Tap("skip");

        Assert.Equal((4, true, false), (board.PlaceOf('A').X, board['c'].IsFullyHealed, board['b'].IsFullyHealed));
        Assert.Equal("o.....", hand.Highlights);
    }

    [Fact]
    public void What_was_chosen_before_a_walk_is_not_used_when_it_was_blocked_on_the_way()
    {
        // A chooses the special ability and then walks to 2,0, beside b, whose reaction silences
        // it. The tap on b must therefore use the first ability, which the uses of 1 and 0 show.
        // Without the reaction a choice outlasts the walk, as the case "W #3 1,0 c" shows.
        var silenced = Board.Status("silenced", ModifierType.BlockSpecialAbilities);
        var silence = new BattleAtomicActionApplyStatus { status = silenced, duration = 2, targetSelectionStrategy = Board.Single };
        var special = new CharacterAbilityBaseData { Id = "special", Cooldown = 2, Steps = [new() { Actions = [Attack(Board.Single)] }] };
        var board = new Board("A..b", (letter, plain) => plain with
        {
            characterAbilities = [TrialBattle.Strike, letter == 'A' ? special : Board.Reaction(new BattleTriggerOnEnemyEnteredMeleeRange(), silence)],
        });
        using var hand = new Hand(board).Tap("A #2 2,0 b");
        Assert.Equal([1, 0], board['A'].ContextData.CharacterAbilities.Select(ability => ability.Uses));
    }

    /// After a resurrection, the ability can still be used.
    [Fact]
    public void A_healer_who_falls_on_the_way_has_used_nothing()
    {
        // With a range of 1, H has to walk to 2,0 to reach A, and this tile lies directly below b.
        // Entering it sets off the killing reaction before the healing begins, so the ability at
        // index 1 must still count no use.
        var kill = new BattleAtomicActionKill { targetSelectionStrategy = Board.Single };
        var board = new Board("..b.\nH..A", (letter, plain) => Cast(letter, plain) with
        {
            AbilityRange = 1,
            characterAbilities = letter == 'b' ? [TrialBattle.Strike, Board.Reaction(new BattleTriggerOnEnemyEnteredMeleeRange(), kill)] : Cast(letter, plain).characterAbilities,
        });
        using var hand = new Hand(board);
        // A needs a wound, or there would be nobody to heal.
        board['A'].CurrHealth = 100;
        hand.Tap("H #2 A");
        Assert.Equal((false, 0), (board['H'].IsAlive, board['H'].ContextData.CharacterAbilities[1].Uses));
    }

    [Fact]
    public void A_team_that_can_do_nothing_more_isnt_asked()
    {
        // After its walk A has no enemy within reach, so the heroes' turn ends without a skip. The
        // enemies take one turn and A can be selected again. The later taps select it and let it
        // go, which shows that the new turn listens and lights its tiles properly.
        var board = Draw("A........b");
        using var hand = new Hand(board).Tap("A 2,0");
        Assert.Equal((1, "..o......."), (board.Battle.BattleState.EnemyTurnsTaken, hand.Highlights));
        Assert.Equal("mm@mm.....", hand.Tap("A").Highlights);        // another listener, without highlights so far
        Assert.Equal("..o.......", hand.Tap("A").Highlights);
    }

    [Fact]
    public void An_inspected_friend_can_be_sent_away()
    {
        // A strikes b first and so has acted; the second tap on A only inspects it. Deleting
        // applies to this inspected hero, and B remains as the one who can act.
        var board = Draw("B...Ab");
        using var hand = new Hand(board).Tap("A b A delete");
        Assert.Same(board['B'], Assert.Single(board.Battle.BattleState.FriendlyActingCharacters));
        Assert.Equal(("o.....", ""), (hand.Highlights, hand.Panel));
    }

    [Fact]
    public void The_auto_battle_takes_over_in_the_middle_of_a_choice()
    {
        // The battle is switched over while A is selected and its tiles are lit. The manual choice
        // has to give way: b gets hurt without another tap, and no highlight or description stays
        // behind.
        var board = Draw("AB..b");
        using var hand = new Hand(board).Tap("A auto");
        Assert.False(board['b'].IsFullyHealed);
        Assert.Equal((".....", ""), (hand.Highlights, hand.Panel));
    }

    [Fact]
    public void A_retreat_in_the_middle_of_a_choice_leaves_nothing_lit()
    {
        var board = Draw("A...b");
        using var hand = new Hand(board).Tap("A");
        // Retreat isn't a tap, so the loop has to be run by hand before the result is read. The
        // fight must end normally, not as a failed or cancelled task.
        hand.Engine.Retreat();
        hand.Wait();
        Assert.Equal((true, BattleInfoResult.Retreat, ".....", ""), (hand.Fight.IsCompletedSuccessfully, board.Battle.BattleInfo.result, hand.Highlights, hand.Panel));
    }

    /// <summary>
    /// The unlimited range lets its owner strike all enemies from any place, so no walk is needed
    /// to use it.
    /// </summary>
    static CharacterAbilityBaseData Storm => Ability("storm", CharacterAbilityRangeType.Unlimited, Attack(new BattleAtomicActionTargetSelectionStrategyMass()));

    /// <summary>
    /// Written out because Ability would aim an attack at enemies. This one is aimed at the user
    /// itself, therefore Self and Ally, while the strategy of its action finds the adjacent
    /// victims. That is why the user's own tile can light up as a target.
    /// </summary>
    static CharacterAbilityBaseData Stamp => new()
    {
        Id = "stamp",
        DisplayName = "stamp",
        RangeType = CharacterAbilityRangeType.Self,
        TargetType = CharacterAbilityTargetType.Ally,
        Steps = [new() { Actions = [Attack(new BattleAtomicActionTargetSelectionStrategyAdjacent())] }],
    };

    /// <summary>
    /// Spaces stand for line breaks, so a drawing fits on one line and has the same form as the
    /// highlights it is compared with.
    /// </summary>
    static Board Draw(string drawing) => new(drawing.Replace(' ', '\n'), Cast);

    /// <summary>
    /// The order of the abilities matters, because "#2" and "#3" in the taps count from the first
    /// one. Case matters as well: "s" is an enemy and "C" a hero. Letters without an entry, such as
    /// A, B, b or Z, have just the common strike with a range of 1. R has no strike at all, so its
    /// lit targets come from its shot alone.
    /// </summary>
    static CharacterBaseData Cast(char letter, CharacterBaseData plain) => plain with
    {
        MovementRange = 2,
        AbilityRange = letter is 'R' or 'H' ? 3 : 1,
        TileWidth = letter == 'g' ? 2 : 1,
        TileHeight = letter == 'g' ? 2 : 1,
        characterAbilities = letter switch
        {
            'R' => [Ability("shot", CharacterAbilityRangeType.Ranged, Attack(Board.Single))],
            's' => [Storm],
            'C' => [Ability("charge", CharacterAbilityRangeType.UnlimitedMelee, new BattleAtomicActionMoveToTarget { targetSelectionStrategy = Board.Single })],
            'W' => [TrialBattle.Strike, Ability("sweep", CharacterAbilityRangeType.Melee, Attack(new BattleAtomicActionTargetSelectionStrategyAoe())), Storm],
            'N' => [TrialBattle.Strike, Ability("dart", CharacterAbilityRangeType.Unlimited, Attack(new BattleAtomicActionTargetSelectionStrategyNearestTarget()))],
            'Q' => [TrialBattle.Strike, Stamp],
            'K' => [TrialBattle.Strike, Ability("kick", CharacterAbilityRangeType.Unlimited, Attack(new BattleAtomicActionTargetSelectionStrategyAllWithinRange()))],
            'D' => [TrialBattle.Strike, Ability("double", CharacterAbilityRangeType.Melee, new BattleAtomicActionSpawnCopy { targetSelectionStrategy = Board.Single })],
            'H' =>
            [
                TrialBattle.Strike, Ability("mend", CharacterAbilityRangeType.Any, Heal(Board.Single)),
                Ability("song", CharacterAbilityRangeType.Unlimited, Heal(new BattleAtomicActionTargetSelectionStrategyMass { affectedTargetType = CharacterAbilityTargetType.Ally })),
            ],
            _ => [TrialBattle.Strike],
        },
    };

    static BattleAtomicActionAttack Attack(BattleAtomicActionTargetSelectionStrategy targets) => new() { damageMultiplier = 1, targetSelectionStrategy = targets };

    /// <summary>
    /// Heals by a multiplier, so the target must have lost health for the effect to be seen.
    /// </summary>
    static BattleAtomicActionChangeHealth Heal(BattleAtomicActionTargetSelectionStrategy targets) => new() { healthMultiplier = .3f, targetSelectionStrategy = targets };

    /// <summary>
    /// Derives category and target from the type of the action: a change of health is support for
    /// allies, anything else is harmful and aimed at enemies. So the charge and the double count as
    /// harmful too, and the double needs an enemy as its model. An action that helps in another way
    /// would need its own definition, as Stamp has.
    /// </summary>
    static CharacterAbilityBaseData Ability(string name, CharacterAbilityRangeType range, BattleAtomicAction action) => new()
    {
        Id = name,
        DisplayName = name,
        RangeType = range,
        Category = action is BattleAtomicActionChangeHealth ? AbilityCategory.Support : AbilityCategory.Harmful,
        TargetType = action is BattleAtomicActionChangeHealth ? CharacterAbilityTargetType.Ally : CharacterAbilityTargetType.Enemy,
        Steps = [new() { Actions = [action] }],
    };
}
