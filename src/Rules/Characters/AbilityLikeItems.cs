using Game.Characters.Abilities;

namespace Game.Characters;

/// What a character has of one kind, and what of it is unlocked.
public sealed class AbilityLikeItems<T> where T : CharacterAbility
{
    public List<T> Active { get; } = [];
    public List<T> All { get; } = [];

    public void MakeRoomFor(int count) => Active.Capacity = All.Capacity = count;

    public void Add(T item)
    {
        if (!item.IsLocked) Active.Add(item);
        All.Add(item);
    }

    public void Unlock()
    {
        Active.Clear();
        foreach (var item in All)                                 // no query: whoever is raised for a rival comes here hundreds of times
            if (!item.IsLocked) Active.Add(item);
    }
}
