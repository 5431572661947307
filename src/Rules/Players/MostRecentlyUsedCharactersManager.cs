/*
 * Keeps ids of the character definitions the local player used last in the save, newest first.
 */
using Game.Characters.Definitions;
using Game.StaticData;

namespace Game.Players;

public sealed class MostRecentlyUsedCharactersManager(ILocalPlayerProvider players) : IMostRecentlyUsedCharactersManager
{
    const int CAPACITY = 20;

    public void UseCharacterBaseData(CharacterBaseData baseData)
    {
        // Distinct keeps the first occurrence, so a repeated id moves to the front: using 7 with
        // [3, 7, 5] gives [7, 3, 5].
        if (players.LocalPlayer?.data is { } data) data.mostUsedBaseIds = [.. (data.mostUsedBaseIds ?? []).Prepend(baseData.id).Distinct().Take(CAPACITY)];
    }

    public IReadOnlyList<CharacterBaseData> GetMostUsedBaseDatas() =>
        [.. (players.LocalPlayer?.data.mostUsedBaseIds ?? []).Select(DataLoader.GetCharactersBaseDataByID).Where(definition => definition.IsSupported)];
}
