using Engine;
using Game.Characters;
using Infrastructure.Wiring;

namespace Game.Avatars.Slots;

/// Shows the avatars of a party in a row of slots, and returns them to the pool when it is hidden.
public sealed class HeroesCanvasContainer : Component
{
    [Inject] readonly IHeroesMemoryPool pool = null!;
    Action<LoadCharacterAvatar>? onCharacterActionPressed;
    IReadOnlyCollection<int>? livingCharactersSerialIds;
    CancellationTokenSource? filling;

    public enum LoadTypes { ByPosition = 0, ByArrayOrder = 1 }

    public required IReadOnlyList<LoadCharacterAvatar> loadAvatars { get; init; }
    public float avatarScale { get; init; } = 1;
    public float dragonAvatarScale { get; init; } = 1;
    public string PoolTag => field ??= $"{nameof(HeroesCanvasContainer)}.{Object.Id}";

    /// Shows the avatars of a party. If livingCharactersSerialIds is given, all other characters are shown as ghosts. A new call cancels the previous one.
    public async Task Init(IReadOnlyList<ICharacter>? allCharacters, Action<LoadCharacterAvatar>? actionPressedDelegate, LoadTypes loadType,
        bool inReverse = false, IReadOnlyCollection<int>? livingCharactersSerialIds = null, bool shouldClearAvatars = false)
    {
        (onCharacterActionPressed, this.livingCharactersSerialIds) = (actionPressedDelegate, livingCharactersSerialIds);
        if (allCharacters is null) return;
        filling?.Cancel();
        var token = (filling = new()).Token;
        for (var i = 0; i < loadAvatars.Count && !token.IsCancellationRequested; i++)
        {
            var slot = loadAvatars[inReverse ? loadAvatars.Count - 1 - i : i];
            if (shouldClearAvatars) slot.ClearCharacter();
            await LoadAvatar(token, slot, loadType == LoadTypes.ByArrayOrder
                ? allCharacters.ElementAtOrDefault(i)
                : allCharacters.FirstOrDefault(character => character.Position % loadAvatars.Count == i));
        }
        if (IsOn && !token.IsCancellationRequested) ShowTheDead();
    }

    /// Shows a character in a slot of the party. If the slot already contains him, his avatar keeps its current animation. `isDead` shows him as a ghost;
    /// without it, that depends on the living characters passed to Init.
    public async Task LoadAvatar(CancellationToken cancellationToken, LoadCharacterAvatar avatar, ICharacter? character, bool? isDead = null)
    {
        if (character is null)
        {
            avatar.ClearCharacter();
            return;
        }
        var (scale, isGhost) = (character.IsDragon ? dragonAvatarScale : avatarScale, isDead ?? IsDead(character));
        if (avatar.Character == character) avatar.UpdateAvatarState(forceUpdate: false, isGhost);
        else await avatar.LoadFromPool(cancellationToken, pool, character.BaseId, PoolTag, character, scale: scale, isDead: isGhost);
        if (!cancellationToken.IsCancellationRequested) avatar.onCharacterActionPressed = onCharacterActionPressed;
    }

    protected override void OnEnable() => ShowTheDead();

    protected override void OnDisable()
    {
        filling?.Cancel();
        pool.DespawnAllByTag(PoolTag);
    }

    bool IsDead(ICharacter character) => livingCharactersSerialIds?.Contains(character.SerialId) == false;

    void ShowTheDead()
    {
        foreach (var slot in loadAvatars)
            if (slot.Character is { } character) slot.UpdateAvatarState(forceUpdate: true, IsDead(character));
            else slot.ToggleShadow(false);
    }
}
