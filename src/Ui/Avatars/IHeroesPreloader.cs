namespace Game.Avatars;

/// Fills the pool of avatars before they are needed.
public interface IHeroesPreloader
{
    /// The share of the loading screen's bar that it fills.
    float ReserveProgress { get; }

    /// Those whom the player is likely to see soon.
    Task PreloadHeroes();

    /// Those of the first battles, once in a run of the game.
    Task PreloadTutorialHeroes();

    /// The avatar stays out, hidden, until all are handed back: asking twice makes two.
    Task SpawnAndDeactivate(int baseId);
    void DespawnAll();
}
