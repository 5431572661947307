/*
 * Keeps the list of party members and the events about it. The list doesn't follow the heroes by
 * itself: UpdatePartyMembers rebuilds it from their status and position, and SetParty replaces it
 * directly. UpdateCharactersData rebuilds it first, then writes heroes and dragons to the saved
 * data and raises both events.
 */
using Game.Characters;

namespace Game.Players;

public partial class Player
{
    readonly List<ICharacter> party = [];

    public event Action? onPartyChanged;
    public event Action? onPartyMembersChanged;

    public IReadOnlyList<ICharacter> Party => party;
    public ICharacter? Dragon { get; set; }

    public void UpdatePartyMembers(bool updatePositions)
    {
        party.Clear();
        party.AddRange(allCharacters.Where(hero => hero.Status == CharacterWorldStatus.Party).OrderBy(hero => hero.Position));
        // Renumbering closes gaps: positions 0, 2 and 5 become 0, 1 and 2.
        for (var i = 0; updatePositions && i < party.Count; i++) party[i].Position = i;
    }

    /// Copies the characters to the saved data. Each list is built completely before it replaces the old one.
    public void UpdateCharactersData()
    {
        UpdatePartyMembers(updatePositions: false);
        data.characters = [.. allCharacters.Select(hero => hero.Data), .. unknownHeroes];
        data.dragons = [.. allDragons.Select(dragon => dragon.Data), .. unknownDragons];
        Notify(onPartyChanged);
        Notify(onPartyMembersChanged);
    }

    public void SetParty(IEnumerable<ICharacter> members)
    {
        // Sorted into a copy before the clear, since `members` may come from the party itself and
        // would then be empty.
        ICharacter[] byPlace = [.. members.OrderBy(member => member.Position)];
        party.Clear();
        party.AddRange(byPlace);
    }

    public void NotifyPartyUpdated() => onPartyChanged?.Invoke();
}
