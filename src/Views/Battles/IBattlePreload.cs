using Game.Characters;

namespace Game.Battles;

/// Whoever is bound as such in the battle's scene draws behind the loading screen what it will need, so that the battle never waits.
public interface IBattlePreload
{
    /// With everybody who may appear: both sides, all waves, dragons, and one of each kind that can be summoned. BattleCast knows more.
    Task Preload(IReadOnlyList<ICharacter> characters, CancellationToken token);
}
