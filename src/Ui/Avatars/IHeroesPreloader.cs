namespace Game.Avatars;

/// Creates avatars, the animated figures of characters, before they are needed.
public interface IHeroesPreloader
{
    /// The share of the loading screen's progress that is reserved for creating avatars in advance, from 0 to 1.
    float ReserveProgress { get; }

    /// Creates the avatars of the heroes that the player uses most, and of those that the summon screens will show. Completes when all of them are ready.
    Task PreloadHeroes();

    /// Creates the avatars of the first battles. Does so only once until the game is closed.
    Task PreloadTutorialHeroes();

    /// Creates a hidden avatar that stays in use until DespawnAll. Calling it twice creates two avatars.
    Task SpawnAndDeactivate(int baseId);
    void DespawnAll();
}
