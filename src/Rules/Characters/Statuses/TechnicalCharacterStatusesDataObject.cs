namespace Game.Characters.Statuses;

/// Statuses that the battle rules themselves add to characters.
public sealed class TechnicalCharacterStatusesDataObject
{
    /// Marks a character who was attacked by an automatic ability, so that the same attacker doesn't repeat that in the same action.
    public required CharacterStatusBaseData blockSourceFromAutoActionStatus { get; init; }
}
