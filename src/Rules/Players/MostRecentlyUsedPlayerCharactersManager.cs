/*
 * Keeps serial numbers of the characters the local player used last in the save, newest first.
 */
using Game.Characters;

namespace Game.Players;

public sealed class MostRecentlyUsedPlayerCharactersManager(ILocalPlayerProvider players) : IMostRecentlyUsedPlayerCharactersManager
{
    const int CAPACITY = 20;

    public void UseCharacter(ICharacter character)
    {
        if (players.LocalPlayer is not { } player) return;
        // Going through the resolved characters drops numbers that no longer belong to one, so
        // each use also tidies the saved list.
        var others = GetMostUsedCharacters().Select(known => known.SerialId).Where(serialId => serialId != character.SerialId);
        // One place is reserved for the new character.
        player.data.mostUsedSerialIds = [character.SerialId, .. others.Take(CAPACITY - 1)];
    }

    public IReadOnlyList<ICharacter> GetMostUsedCharacters() => players.LocalPlayer is { } player
        ? [.. (player.data.mostUsedSerialIds ?? []).Select(player.GetCharacterBySerialId).OfType<ICharacter>()]
        : [];

    public void RemoveCharacter(ICharacter character) => players.LocalPlayer?.data.mostUsedSerialIds?.Remove(character.SerialId);
}
