using Game.Battles.Auras;
using Game.Characters.Statuses;
using Infrastructure.Content;

namespace Game.Battles.Flow;

/// Content that the battle rules need, apart from characters: statuses that the rules themselves add, vulnerabilities, and auras.
[Table("battles/battle.json")]
public sealed class BattleRulesConfig
{
    public TechnicalCharacterStatusesDataObject? TechnicalCharacterStatuses { get; init; }
    public ModifierVulnerabilityToStatusMapping Vulnerabilities { get; init; } = new();
    public AurasConfig Auras { get; init; } = new();
}
