using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Talents;

namespace Game.Battles.Automation;

/// A character's state while the auto-battle chooses an action. No character moves meanwhile.
sealed class CombatantSnapshot
{
    public ICharacter Character { get; private set; } = null!;
    public bool IsAlly { get; private set; }
    public TileSet Tiles { get; private set; }

    /// The tiles next to this character.
    public TileSet Beside { get; private set; }
    public bool IsAttacker { get; private set; }
    public bool IsAvoided { get; private set; }

    /// How valuable the character is as a target for the auto-battle.
    public float TargetValue { get; private set; }

    /// Whether the abilities of this character make it good or bad to stand next to it, from the view of the side whose action is being planned: positive if
    /// good, negative if bad.
    public int Reactions { get; private set; }

    public void Capture(ICharacter character, bool isAlly, IBattleMapManager map)
    {
        (Character, IsAlly) = (character, isAlly);
        Tiles = map.TilesOf(map.GetCharacterPositions(character));
        Beside = default;
        foreach (var tile in Tiles) Beside |= map.Area.NeighboursReaching(tile);
        IsAttacker = character.Role.IsAttacker();
        IsAvoided = character.IsAIFlagSet(AutomationSchemaFlags.AvoidAsTarget);
        TargetValue = ActionPredictionScoreConsts.DamageMultiplierPerTarget(character);
        Reactions = CountReactions(character.ContextData, !isAlly);
    }

    static int CountReactions(CharacterContextData context, bool isEnemy)
        => Count(context.CharacterStatuses, isEnemy) + Count(context.CharacterAbilities, isEnemy)
        + Count(context.CharacterTraits, isEnemy) + Count(context.CharacterTalents, isEnemy);

    static int Count<T>(List<T> effects, bool isEnemy) where T : CharacterAbilityBase
    {
        var count = 0;
        foreach (var effect in effects) if (effect.Trigger is { } trigger && effect is not CharacterTrait { IsActive: false })
            count += trigger.GetAdjacencyReaction(isEnemy);
        return count;
    }
}
