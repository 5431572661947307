using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Characters.Definitions;
using Game.Identity;
using Game.Players;
using Game.StaticData;
using Game.Widgets.Badges;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// A player's avatar with its frame and badges. Where the player selects his own, also shows whether it is locked.
public sealed class PlayerAvatarCell : Component
{
    /// The player level from which new avatars have a badge. Earlier, it would distract new players.
    const int minPlayerLevelForNewBadge = 5;

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IGameStaticDataContainer content = null!;
    string? face;

    public event Action<int>? OnSelected;
    public event Action<PlayerAvatarCell>? OnLockedClicked;

    public required AvatarShapeKind shape { get; init; }
    public required SpriteGraphic heroImage { get; init; }
    public required Button actionButton { get; init; }
    public required SceneObject lockedOverlay { get; init; }
    public required SceneObject selectedOverlay { get; init; }
    public required PanelNotificationController newBadge { get; init; }
    public required PlayerPrestigeBadgeView prestigeBadge { get; init; }

    public int CharacterId { get; private set; }
    public bool IsSelected { get; private set; }
    public bool IsUnlocked { get; private set; }

    public void Init(CharacterBaseData characterData, bool isUnlocked = true, bool shouldShowBadge = false)
    {
        CharacterId = characterData.id;
        selectedOverlay.SetActive(false);
        Refresh(isUnlocked, shouldShowBadge);
        // another player's game may be newer, and know more heroes
        var shown = characterData.IsSupported ? characterData : content.CharactersBaseData.GetCharacterBaseById(AvatarModel.DEFAULT_CHARACTER);
        if (face == shown.CharClass) return;
        face = shown.CharClass;
        heroImage.Show(PlayerAvatarElements.Picture(shape, face));
    }

    public void SetPrestige(int prestige) => prestigeBadge.Set(prestige);

    /// Sets whether the avatar is selected. Once selected, it is no longer marked as new.
    public void SetSelected(bool isSelected)
    {
        IsSelected = isSelected;
        selectedOverlay.SetActive(isSelected);
        if (isSelected) newBadge.DisableAll();
    }

    public void Refresh(bool isUnlocked, bool isNew)
    {
        IsUnlocked = isUnlocked;
        lockedOverlay.SetActive(!isUnlocked);
        newBadge.SetExclamationNotification(isNew && IsPlayerLevelHighEnoughForNewBadge());
    }

    public bool IsPlayerLevelHighEnoughForNewBadge() => players.LocalPlayer?.Level >= minPlayerLevelForNewBadge;

    protected override void OnCreate() => actionButton.Clicked += () =>
    {
        if (IsUnlocked) OnSelected?.Invoke(CharacterId);
        else OnLockedClicked?.Invoke(this);
    };
}
