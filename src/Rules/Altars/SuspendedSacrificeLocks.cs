using Game.Characters;

namespace Game.Altars;

/// Heroes whose protecting lock the player has removed to sacrifice them. They are locked again if they are deselected.
sealed class SuspendedSacrificeLocks
{
    readonly List<ICharacter> heroes = [];

    public void Unlock(ICharacter hero)
    {
        hero.UnlockTemporarily();
        heroes.Add(hero);
    }

    public void RelockAllExcept(IEnumerable<ICharacter> chosen)
    {
        foreach (var hero in heroes.Except(chosen).ToList())
        {
            heroes.Remove(hero);
            hero.LockSacrifice();
        }
    }
}
