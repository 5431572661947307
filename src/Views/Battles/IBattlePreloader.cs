using Game.Characters;

namespace Game.Battles;

/// Loads content while a battle's loading screen is shown. All implementations bound in the battle's scene are called.
public interface IBattlePreloader
{
    /// Loads what these characters need in the battle. The list contains all that can appear: those of both sides and all waves, dragons, and one of each
    /// type that can be summoned.
    Task Preload(IReadOnlyList<ICharacter> characters, CancellationToken token);
}
