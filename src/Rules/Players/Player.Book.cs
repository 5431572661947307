/*
 * Maintains the player's book of known characters, with one saved page per definition id.
 * AddKnownCharacter creates or updates a page and raises an event when ownership changes;
 * HandleKnownCharacterCollected marks a page as revealed.
 */
using Game.Characters;
using Game.StaticData;

namespace Game.Players;

public partial class Player
{
    public event Action<KnownHeroData>? onNewKnownCharacter;
    public event Action<KnownHeroData>? onKnownCharacterCollected;

    public void AddKnownCharacter(
        ICharacter character, int level, bool isOwned, bool increaseDefeatCount = false,
        bool increaseRescuedCount = false, bool shouldHandleInflatedCharacter = false)
    {
        var definition = shouldHandleInflatedCharacter
            ? DataLoader.GetCharactersBaseDataByID(character.NonInflatedId)
            : character.BaseData;
        if (definition.ShouldExcludeFromBook) return;

        var page = data.knownHeroes.Find(known => known.id == definition.id);
        // Must be computed before the page is created or overwritten. A missing page gives null,
        // which differs from both true and false, so a new page is announced as well. A change of
        // level or counts alone is not.
        var hasChanged = page?.isOwned != isOwned;
        if (page == null)
        {
            data.knownHeroes.Add(page = new() { id = definition.id });
            data.actionsCounter++;
        }
        (page.level, page.isOwned) = (level, isOwned);
        if (increaseDefeatCount) page.defeatedCount++;
        if (increaseRescuedCount) page.rescuedCount++;
        if (hasChanged) Notify(onNewKnownCharacter, listener => listener(page));
    }

    public void HandleKnownCharacterCollected(KnownHeroData knownData)
    {
        knownData.wasRevealed = true;
        Notify(onKnownCharacterCollected, listener => listener(knownData));
    }
}
