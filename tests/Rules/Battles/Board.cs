/*
 * Builds and runs miniature battles for the rule tests. The constructor turns a drawing into
 * definitions, characters and a map, and keeps the content that they need; methods that build or
 * run something put this content in place for as long as they work. Play hands a queue of moves to
 * Script, which the engine asks for each decision and which cancels the run when the queue is
 * empty. Battle then keeps its state, so a test can read health, places and statistics, or ask for
 * predictions. The static helpers make abilities, statuses and modifiers for the moves.
 */
using Game.Battles;
using Game.Battles.Actions;
using Game.Battles.Automation;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.Targets;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Statuses;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Chance;
using Xunit;

namespace Tests.Battles;

/// A small battle, drawn as text with a letter for each character; capitals are heroes. All have 1000 health, 100 attack, no defence and no random effects.
/// They do what the test tells them, turn by turn.
public sealed class Board
{
    /// Statuses for damage bonuses: against the attacker's or the target's vulnerability.
    public static readonly CharacterStatusBaseData Aflame = new() { DisplayName = "aflame" }, Marked = new() { DisplayName = "marked" };

    /// <summary>
    /// Must stay below Aflame and Marked: static fields are initialized in the order of the text,
    /// and these rules would otherwise hold null in their place. All boards share this one object.
    /// </summary>
    static readonly BattleRulesConfig rules = new()
    {
        Vulnerabilities = new()
        {
            StatusAndModifiers = [new(ModifierType.FlamesteelVulnerability, Aflame)],
            TargetStatusToActorModifiers = [new(ModifierType.ModifyDamageToReanimatedEnemies, Marked)],
        },
        TechnicalCharacterStatuses = new() { blockSourceFromAutoActionStatus = CharacterStatusBaseData.CreateTechnicalStatusData("struck", CharacterStatusBaseData.StatusEffectType.Debuff, []) },
    };

    /// <summary>
    /// A letter can be drawn only once, as adding it a second time throws.
    /// </summary>
    readonly Dictionary<char, ICharacter> characters = [];
    readonly GameStaticDataContainer content;
    readonly Script script;

    public Board(string drawing, Func<char, CharacterBaseData, CharacterBaseData>? change = null, int seed = 0, IGameRandom? random = null, PortalSpawnInfo[]? portal = null)
    {
        // Bottom row first, each from left to right: "ab\nC" gives C the id 1, a 2 and b 3. The
        // map knows only tiles for friends and enemies, so this order is what ties a letter to its
        // own tile.
        var letters = drawing.Split('\n').Reverse().SelectMany(row => row).Where(char.IsLetter).ToArray();
        // Without a change, or if it returns null, the plain definition is used. The change sees
        // the letter, so it can treat each character differently.
        var definitions = letters.Select((letter, i) => Plain(letter, i + 1)).Select((plain, i) => change?.Invoke(letters[i], plain) ?? plain).ToArray();
        content = new GameStaticDataContainer { CharactersBaseData = new(definitions) }.With(rules);
        // Characters are created from an id alone, so their definitions must be in place before
        // the loop.
        using var scope = DataLoader.Replace(content);
        for (var i = 0; i < letters.Length; i++) characters.Add(letters[i], new Character(new CharacterData(definitions[i].id, 1, 1, 0), CharacterDependencies.None));

        // Letters become start tiles, 'f' for heroes and 'e' for enemies. Other characters, such
        // as dots, line breaks, heights and digits, reach the parser unchanged.
        var map = new BattleMapTextParser("board", new Dictionary<string, BattleTileObjectConfig> { ["mud"] = new() { doesStopMovement = true } }, [])
            .Read(string.Concat(drawing.Select(character => !char.IsLetter(character) ? character : char.IsUpper(character) ? 'f' : 'e')));
        // All small letters form a single wave. A given random source takes precedence over the
        // seed.
        Battle = new(new BattleInfo(Side(char.IsUpper), [Side(char.IsLower)]) { PortalSpawns = portal ?? [] }, map, random ?? new DefaultGameRandom(seed));
        script = new(this);
    }

    public BattleEngineUtils Battle { get; }

    /// True if all attacks kill, as in the last step of a tutorial battle.
    public bool KillsForSure { get; set; }

    /// <summary>
    /// Throws for a letter that was not drawn.
    /// </summary>
    public ICharacter this[char letter] => characters[letter];

    /// For tests that run the battle themselves.
    public IDisposable UseContent() => DataLoader.Replace(content);

    /// <summary>
    /// Counts the current wave only.
    /// </summary>
    public Statistics StatsOf(char letter) => this[letter].ContextData.GetOrCreateStatsForWave(Battle.BattleState);
    public GridPosition PlaceOf(char letter) => Battle.BattleMapManager.GetCharacterPositions(this[letter]).Origin;

    /// Plays these moves one after the other, with all reactions. A side without a move skips its turn.
    public Board Play(params (char Actor, CharacterAbilityBaseData Ability, char Target)[] moves)
    {
        using var scope = UseContent();
        // Meant for one call per board: once the moves have run out, End stays cancelled, and a
        // later run would get a cancelled token.
        script.Moves = new(moves);
        Battle.BattleInfo.IsQuickBattle = true;
        using var engine = new BattleEngine(Battle, new() { Automated = script });
        try { engine.Run(script.End.Token).GetAwaiter().GetResult(); }
        catch (OperationCanceledException) { }
        return this;
    }

    /// Both sides play automatically until the end.
    public BattleInfoResult Fight()
    {
        using var scope = DataLoader.Replace(content);
        Battle.BattleInfo.IsQuickBattle = true;
        BattleEngine.SimulateToEnd(Battle);
        return Battle.BattleInfo.result;
    }

    /// The decision of the auto-battle for this character.
    public BattlePlayerAbilityInput Ask(char letter, bool hasMovement = true)
    {
        var state = Battle.BattleState;
        // Sets up by hand what the engine does at the start of a turn, with this character as the
        // only one who can act. The decision is returned but not carried out, so the board stays
        // in place for checks.
        state.ActingTeamTurnCharacters.Clear();
        state.ActingTeamTurnCharacters.Add(this[letter]);
        state.HasMovementPerCharacter[this[letter]] = hasMovement;
        return new AutomatedBattlePlayerActionManager(Battle).GetPlayerAction(default).Result;
    }

    public Board Play(char actor, char target, params BattleAtomicAction[] actions) => Play((actor, Ability(actions), target));

    /// <summary>
    /// Unlimited range and any target, so that distance and side never stand in the way of what a
    /// test wants to show.
    /// </summary>
    public static CharacterAbilityBaseData Ability(params BattleAtomicAction[] actions) =>
        new() { Id = "ability", DisplayName = "ability", RangeType = CharacterAbilityRangeType.Unlimited, TargetType = CharacterAbilityTargetType.AnyCharacter, Steps = [new() { Actions = actions }] };

    /// <summary>
    /// Has a trigger in place of a target type: it is taught to a character with Teach and not
    /// played as a move.
    /// </summary>
    public static CharacterAbilityBaseData Reaction(BattleTrigger trigger, params BattleAtomicAction[] actions) =>
        new() { Id = "reaction", DisplayName = "reaction", newTrigger = trigger, Steps = [new() { Actions = actions }] };

    /// Gives abilities to one of the characters.
    public static Func<char, CharacterBaseData, CharacterBaseData> Teach(char pupil, params CharacterAbilityBaseData[] abilities) =>
        (letter, plain) => letter == pupil ? plain with { characterAbilities = [.. plain.characterAbilities!, .. abilities] } : plain;

    /// <summary>
    /// The value is added, not multiplied: HpLink with 0.5 stands for a share of one half. How long
    /// the status lasts is up to the action that applies it.
    /// </summary>
    public static CharacterStatusBaseData Status(string name, ModifierType modifier, float value = 1, CharacterStatusBaseData.StatusEffectType type = CharacterStatusBaseData.StatusEffectType.Buff) =>
        new() { DisplayName = name, statusEffectType = type, StatusPowerCalcValue = 1, Modifiers = [new(modifier, CharacterModifier.ModifyOperationType.Add, value)] };

    /// Parses modifiers written as in the content, separated by commas.
    public static CharacterModifier[] Modifiers(string text) =>
        [.. text.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(modifier => CharacterModifier.Parse(modifier, null))];

    /// <summary>
    /// Creates a new strategy on each access, so actions don't share one.
    /// </summary>
    public static BattleAtomicActionTargetSelectionStrategy Single => new BattleAtomicActionTargetSelectionStrategySingle();
    public static BattleAtomicActionTargetSelectionStrategy Self => new BattleAtomicActionTargetSelectionStrategySelf();

    public static BattleAtomicActionTargetSelectionStrategy EmptyTiles =>
        new BattleAtomicActionTargetSelectionStrategyMass { affectedTargetType = CharacterAbilityTargetType.EmptyTile };

    public void CheckPlaces() => CheckPlaces(Battle);

    /// Checks that each living character has its own tiles, and at most its maximum health.
    public static void CheckPlaces(BattleEngineUtils battle)
    {
        foreach (var character in battle.BattleState.ActingCharacters)
        {
            // Starts at 1, so a fallen character that is still listed as acting fails the check
            // too.
            Assert.InRange(character.CurrHealth, 1, character.MaxHealth);
            // Goes through all tiles of a large character. If two characters claim one tile, the
            // map can name only one of them, and the other fails.
            foreach (var position in battle.BattleMapManager.GetCharacterPositions(character).Positions) Assert.Same(character, battle.BattleMapManager.GetCharacterOnTile(position));
        }
    }

    ICharacter[] Side(Func<char, bool> isOurs) => [.. characters.Where(pair => isOurs(pair.Key)).Select(pair => pair.Value)];

    /// <summary>
    /// The id is the key by which a character finds its definition, so each letter needs its own.
    /// Strike comes first, and Teach adds behind it, so it keeps index 0.
    /// </summary>
    static CharacterBaseData Plain(char letter, int id) => new()
    {
        id = id,
        displayName = letter.ToString(),
        CharClass = "Plain",
        health = 1000,
        attack = 100,
        defense = 1,
        MovementRange = 3,
        AbilityRange = 3,
        AutomationSchemaData = new(),
        characterAbilities = [TrialBattle.Strike],
        characterTraits = [],
    };

    sealed class Script(Board board) : IBattlePlayerActionManager
    {
        public Queue<(char Actor, CharacterAbilityBaseData Ability, char Target)> Moves { get; set; } = [];
        public CancellationTokenSource End { get; } = new();
        public bool IsAutomated => true;

        public ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken)
        {
            // Cancels the token that Play gave to the engine. The next line then throws, provided
            // that the engine passes this token on, and no move is read from the empty queue.
            if (!Moves.TryPeek(out var move)) End.Cancel();
            cancellationToken.ThrowIfCancellationRequested();
            var (actor, state) = (board[move.Actor], board.Battle.BattleState);
            // The move stays in the queue while its actor can't act, so it waits for a later turn
            // of that side. Moves for A, b, A thus take three team turns.
            if (!state.ActingTeamTurnCharacters.Contains(actor)) return new(BattlePlayerAbilityInput.SKIP_TEAM_TURN_PLAYER_INPUT);

            Moves.Dequeue();
            // The engine's choice of the acting character is overridden here, and the kill flag is
            // set anew for each move.
            state.ActingCharacter = actor;
            state.IsGuaranteedKillAction = board.KillsForSure;
            return new(new BattlePlayerAbilityInput
            {
                ability = new CharacterAbility(move.Ability, actor),
                actionOption = new() { target = board[move.Target], targetPosition = board.PlaceOf(move.Target) },
            });
        }
    }
}
