using Game.Characters.Abilities;

namespace Game.Characters;

/// All abilities, all traits or all talents of a character, and which of them are unlocked.
public sealed class AbilityLikeItems<T> where T : CharacterAbility
{
    public List<T> Active { get; } = [];
    public List<T> All { get; } = [];

    public void EnsureCapacity(int count) => Active.Capacity = All.Capacity = count;

    public void Add(T item)
    {
        if (!item.IsLocked) Active.Add(item);
        All.Add(item);
    }

    public void Unlock()
    {
        Active.Clear();
        foreach (var item in All)                                 // a loop instead of LINQ, since this runs hundreds of times when opponents are generated
            if (!item.IsLocked) Active.Add(item);
    }
}
