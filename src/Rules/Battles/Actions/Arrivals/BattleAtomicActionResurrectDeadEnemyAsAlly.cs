/*
 * Feeds the opposing team's dead into the base class's revival, at the target position of the
 * chosen battle option instead of the actor's own. The base class still limits the count to one
 * and checks the character type.
 */
using System.Collections.Immutable;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Actions.Arrivals;

/// Revives a dead enemy on the actor's side. Possible once per enemy.
public sealed class BattleAtomicActionResurrectDeadEnemyAsAlly : BattleAtomicActionReviveBase
{
    public override bool IsResultDiscardedAtWaveEnd => true;

    protected override UpgradeComponentId Upgrade => UpgradeComponentId.AtomicActionResurrectDeadEnemyAsAlly;
    protected override ImmutableArray<ICharacter> GetDeadCharacters(CharacterAbilityExecutionDTO dto)
        => dto.Utils.BattleState.GetDeadCharacters(dto.Character, true);
    protected override GridPosition GetRevivePosition(CharacterAbilityExecutionDTO dto) => dto.BattleActionOption.targetPosition;

    /// <summary>
    /// With a target in the battle option, only that enemy qualifies. Without one, the search takes
    /// the latest dead enemy that passes. The block tested here is IsResurrectBlocked, not the
    /// IsReviveBlocked of ordinary revivals.
    /// </summary>
    protected override bool IsCharacterRevivable(CharacterAbilityExecutionDTO dto, ICharacter character) =>
        !character.IsResurrectBlocked && !character.IsBigCharacter && (dto.BattleActionOption.target is not { } wanted || wanted == character);

    protected override ValueTask<ICharacter> PerformRevive(CharacterAbilityExecutionDTO dto,
        ICharacter character, GridPosition position, int hpRatio, CancellationToken cancellationToken) =>
        dto.Utils.AtomicActionUtils.PerformResurrectDeadEnemyAsAlly(dto.Character, character, position, hpRatio, cancellationToken);
}
