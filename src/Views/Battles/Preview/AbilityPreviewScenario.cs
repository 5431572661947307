using Game.Battles.Execution;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Players;
using Infrastructure.Chance;

namespace Game.Battles.Preview;

/// A battle without turns in which one character demonstrates an ability. Can be played only once.
public sealed class AbilityPreviewScenario
{
    const int Width = 7, Height = 5, LongestRange = 5;

    /// The map on which abilities are previewed: flat, without obstacles, and wide enough for the longest range.
    static readonly BattleMapData map = new BattleMapTextParser("preview", new Dictionary<string, BattleTileObjectConfig>(), [])
        .Read(string.Join('\n', Enumerable.Repeat(new string('.', Width), Height)));

    public AbilityPreviewScenario(int actorId, int abilityIndex, int targetId, ICharacterFactory characterFactory, IBattleMapVisuals? visuals)
    {
        var player = new FakePlayer();
        Actor = Create(actorId);
        Ability = Actor.ContextData.AllCharacterAbilities.ElementAtOrDefault(abilityIndex);
        var (actorTile, targetTiles) = Layout(Ability?.RangeType ?? CharacterAbilityRangeType.Self, Actor.CurrentSkillRange);
        Targets = [.. targetTiles.Select(_ => Create(targetId))];
        var areAllies = Ability?.TargetType == CharacterAbilityTargetType.Ally;
        (ICharacter[] friends, ICharacter[] enemies) = (areAllies ? [Actor, .. Targets] : [Actor], areAllies ? [] : [.. Targets]);

        Battle = new(new(friends, [enemies]), map, new DefaultGameRandom(Random.Shared.Next()), visuals) { CharacterFactory = characterFactory };
        Battle.BattleMapManager.InitializeWave(0);
        Battle.BattleState.SetFriendlyCharacters(friends, dragon: null);
        Battle.BattleState.SetEnemyCharacters(enemies, dragon: null);
        Battle.BattleState.RecalculateActingCharacters();
        Battle.BattleState.UpdateTurnSafeCharacters();
        Place(Actor, actorTile);
        foreach (var (target, tile) in Targets.Zip(targetTiles)) Place(target, tile);

        // Healing only targets wounded characters.
        foreach (var ally in friends.Skip(1)) ally.CurrHealth = (ally.MaxHealth + 1) / 2;

        ICharacter Create(int baseId) => CreateCharacter(characterFactory, baseId, player);
    }

    public BattleEngineUtils Battle { get; }
    public ICharacter Actor { get; }
    public CharacterAbility? Ability { get; }

    /// The other characters of the demonstration: allies or enemies, depending on the ability. The ability is aimed at the first one.
    public IReadOnlyList<ICharacter> Targets { get; }

    public static ICharacter CreateCharacter(ICharacterFactory characterFactory, int baseId, IPlayer player)
        => characterFactory.CreateCharacter(baseId, level: 1, player, rank: 1, ascensionLevel: 0, shouldCacheStats: false);

    public GridPosition TileOf(ICharacter character) => Battle.BattleMapManager.GetCharacterPositions(character).Origin;

    public async Task Draw(CancellationToken cancellationToken)
    {
        foreach (var character in Battle.BattleState.ActingCharacters)
        {
            await Battle.BattleMapVisuals.DrawCharacter(character, TileOf(character), Battle.BattleState.IsEnemy(character), cancellationToken);
            if (character != Actor) Battle.BattleMapVisuals.MakeCharacterLookAtCharacter(character, Actor);
        }
    }

    public async Task Play(CancellationToken cancellationToken)
    {
        if (Ability is null) return;
        if (Ability is { Trigger: null, Cooldown: > 0 }) Battle.BattleMapVisuals.AnimateCharacterAbilityLabel(Actor, Ability);
        (Battle.DeltaManager.Delta.ActingCharacter, Battle.DeltaManager.Delta.UsedAbility) = (Actor, Ability);
        await Ability.Execute(Battle.ExecutionContexts.Create(Actor, Aim(), Ability), cancellationToken);
    }

    /// Where the previewed ability is used: on the first target or, if it needs an empty tile, on the nearest one north of the actor.
    BattleActionOption Aim() => Ability!.TargetType == CharacterAbilityTargetType.EmptyTile
        ? new()
        {
            targetPosition = Nearest(TileUtils.GetNeighbourPosition(TileOf(Actor), TileDirection.N),
            tile => Battle.BattleMapManager.GetCharacterOnTile(tile) is null)
        }
        : new() { target = Targets[0], targetPosition = TileOf(Targets[0]) };

    /// Puts a character with full health on the map of the ability preview, as close to this position as there is room.
    void Place(ICharacter character, GridPosition wanted)
    {
        Battle.BattleMapManager.AddCharacterToMap(character, Nearest(wanted, tile => Battle.BattleMapManager.HasRoom(character, tile)));
        character.FullHeal();
    }

    static GridPosition Nearest(GridPosition wanted, Func<GridPosition, bool> isSuitable) => map.TileList.Where(tile => tile.TileConfig.canBeOccupied)
        .Select(tile => tile.Position).Where(isSuitable).MinBy(tile => IBattleMapManager.GetAirDistance(tile, wanted));

    static (GridPosition Actor, GridPosition[] Targets) Layout(CharacterAbilityRangeType rangeType, int skillRange)
    {
        var (x, y, range) = (Width / 2, Height / 2, Math.Min(skillRange, LongestRange));
        return rangeType switch
        {
            CharacterAbilityRangeType.Melee => (new(x - 1, y), [new(x, y), new(x, y + 1), new(x, y - 1)]),
            CharacterAbilityRangeType.Self => (new(x, y), [new(x - 1, y), new(x + 1, y)]),
            _ when Enum.IsDefined(rangeType) => (new(1, y), [new(1 + range, y), new(range, y + 1), new(range, y - 1)]),
            _ => throw new ArgumentOutOfRangeException(nameof(rangeType), rangeType, null),
        };
    }
}
