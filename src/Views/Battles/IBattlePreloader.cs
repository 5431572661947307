using Game.Characters;

namespace Game.Battles;

/// Whoever is bound as such in the battle's scene draws behind the loading screen what it will need, so that the battle never waits.
public interface IBattlePreloader
{
    /// With everybody who may appear: both sides, all waves, dragons, and one of each kind that can be summoned. BattleContentCollector knows more.
    Task Preload(IReadOnlyList<ICharacter> characters, CancellationToken token);
}
