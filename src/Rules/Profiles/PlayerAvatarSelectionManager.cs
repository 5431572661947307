/*
 * Keeps the heroes that the player may use as his avatar, those of them marked as new, and the one
 * he has selected. The state lives in the local player's avatarData, so without a local player the
 * lists are empty and the default character counts as selected. Once he is ready, heroes he has
 * owned before are added without a mark, and those who join later are added and marked as new. A
 * selection is stored first, then sent to the backend, then announced.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Identity;
using Game.PartySelection;
using Game.Players;
using Game.Saves;
using Game.StaticData;
using Infrastructure.Signals;

namespace Game.Profiles;

sealed class PlayerAvatarSelectionManager(ILocalPlayerProvider players, IGameStaticDataContainer content, IPlayerAvatarBackendServices backend)
    : SignalListenerBase, IPlayerAvatarSelectionManager
{
    public event Action? OnSelectedCharacterChanged;
    public event Action? OnNewCharactersUpdated;

    public IReadOnlyList<int> AvailableCharacterIds => AvatarData?.availableCharacterIds ?? [];
    public IReadOnlyList<int> NewCharacterIds => AvatarData?.newCharacterIds ?? [];

    PlayerAvatarData? AvatarData => players.LocalPlayer?.data.avatarData;

    public override void Initialize() => players.RunWhenLocalPlayerReady(player =>
    {
        AddFormerHeroes(player.data);
        listening.To(() => player.OnCharacterJoinedPlayer += OnCharacterJoined, () => player.OnCharacterJoinedPlayer -= OnCharacterJoined);

        void OnCharacterJoined(ICharacter hero, bool isMuted)
        {
            // The count must be exactly 1, so a second copy of a hero, which makes it 2, adds
            // nothing. A hero who was sacrificed and is won again passes here, but MayJoin stops
            // him if his id is already available.
            if (PartyQuery.CountCopies(player.AllCharacters, hero.BaseId) == 1) AddNew(player.data.avatarData, hero.BaseId);
        }
    });

    public bool IsCharacterAllowed(CharacterBaseData characterData) => Avatars.IsAllowed(characterData);

    public CharacterBaseData GetSelectedCharacterData() =>
        content.CharactersBaseData.GetCharacterBaseById(AvatarData?.characterId ?? AvatarModel.DEFAULT_CHARACTER);

    public void UpdateSelectedCharacter(int characterId)
    {
        if (AvatarData is not { } kept) return;
        kept.characterId = characterId;
        SyncAvatarToBackend();
        OnSelectedCharacterChanged?.Invoke();
    }

    public void SyncAvatarToBackend()
    {
        // Sends avatarData as it stands, so changes must be stored before the call. The prestige
        // is sent too, which is why PrestigeService calls this after a prestige has started.
        if (players.LocalPlayer is { } player) backend.UpdateAvatar(player.data.avatarData.ToDto(player.Prestige), player.PrestigeLevel);
    }

    public void ClearNewCharacterIds()
    {
        AvatarData?.newCharacterIds.Clear();
        OnNewCharactersUpdated?.Invoke();
    }

    public void RemoveNewCharacterId(int selectId)
    {
        if (AvatarData?.newCharacterIds.Remove(selectId) == true) OnNewCharactersUpdated?.Invoke();
    }

    void AddFormerHeroes(PlayerData data)
    {
        var kept = data.avatarData;
        // Evaluated into an array before AddRange, since the filter reads the same
        // availableCharacterIds that AddRange changes.
        int[] added =
        [
            .. data.characters.Select(hero => hero.baseId)
                .Concat(data.baseIdToCountSacrificed.Keys)
                .Concat(data.knownHeroes.Where(hero => hero.isOwned).Select(hero => hero.id))
                .Distinct().Where(id => MayJoin(kept, id)),
        ];
        if (added.Length == 0) return;
        kept.availableCharacterIds.AddRange(added);
        // Must follow AddRange, so that a marked hero who has only now become available keeps his
        // mark.
        kept.newCharacterIds.RemoveAll(id => !kept.availableCharacterIds.Contains(id));
    }

    void AddNew(PlayerAvatarData kept, int id)
    {
        // The initial heroes are skipped here, so they are never marked as new when they join.
        if (Avatars.INITIAL_CHAR_IDS.Contains(id) || !MayJoin(kept, id)) return;
        kept.availableCharacterIds.Add(id);
        kept.newCharacterIds.Add(id);
        OnNewCharactersUpdated?.Invoke();
    }

    bool MayJoin(PlayerAvatarData kept, int id)
        => !kept.availableCharacterIds.Contains(id) && IsCharacterAllowed(content.CharactersBaseData.GetCharacterBaseById(id));
}
