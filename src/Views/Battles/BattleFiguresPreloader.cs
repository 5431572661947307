using Game.Avatars;
using Game.Avatars.Vfx;
using Game.Characters;

namespace Game.Battles;

/// Renders the characters and effects of a battle before it starts, and keeps the characters in the pool until they are needed.
sealed class BattleFiguresPreloader(IHeroesPreloader heroes, BattleVfxPool effects) : IBattlePreloader
{
    public async Task Preload(IReadOnlyList<ICharacter> characters, CancellationToken token)
    {
        try { await Task.WhenAll([effects.Preload(), .. characters.Select(character => heroes.SpawnAndDeactivate(character.BaseId))]); }
        finally { heroes.DespawnAll(); }
    }
}
