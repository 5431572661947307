using Game.Battles.Auras;
using Game.Characters.Statuses;
using Infrastructure.Content;

namespace Game.Battles.Flow;

/// What the rules of battles need of the content besides characters.
[Table("battles/battle.json")]
public sealed class BattleRulesConfig
{
    public TechnicalCharacterStatusesDataObject? TechnicalCharacterStatuses { get; init; }
    public ModifierVulnerabilityToStatusMapping Vulnerabilities { get; init; } = new();
    public AurasConfig Auras { get; init; } = new();
}
