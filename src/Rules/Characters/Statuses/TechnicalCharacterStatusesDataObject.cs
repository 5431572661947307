namespace Game.Characters.Statuses;

/// Statuses that the rules themselves put on characters.
public sealed class TechnicalCharacterStatusesDataObject
{
    /// Lies on whoever was struck by somebody's own accord, so that the same one doesn't strike again in the same action.
    public required CharacterStatusBaseData blockSourceFromAutoActionStatus { get; init; }
}
