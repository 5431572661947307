using Engine;
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Rewards;
using Infrastructure.Device;
using Infrastructure.Wiring;

namespace Game.Heroes.Displays;

/// A badge on a hero who could rise in rank.
public sealed class CharacterUpgradeNotification : Component
{
    [Inject] readonly IGameProgressManager progressManager = null!;
    [Inject] readonly Application application = null!;
    IPlayer? player;
    ICharacter? character;

    public required SceneObject badge { get; init; }

    public void Init(IPlayer? localPlayer, ICharacter? characterToTrack)
    {
        Forget();
        (player, character) = (localPlayer, characterToTrack);
        character?.onXpChanged += OnXpChanged;
        player?.onPartyMembersChanged += UpdateNotification;
        player?.onShouldShowUpgradableChanged += UpdateNotification;
        player?.onNewKnownCharacter += OnNewKnownCharacter;
        UpdateNotification();
    }

    public void UpdateNotification()
    {
        if (application.IsQuitting || !IsAlive) return;
        badge.SetActive(player is not null && character is { ShouldShowUpgradable: true } && progressManager.AllowBarracksForPlayer()
            && !player.IsCharacterLockedInStatus(character) && player.CanRankUpCharacter(character));
    }

    protected override void OnDestroy() => Forget();

    void OnXpChanged(ExperienceHolder holder, ExperienceHolder.ExperienceSource source) => UpdateNotification();
    void OnNewKnownCharacter(KnownHeroData known) => UpdateNotification();

    void Forget()
    {
        character?.onXpChanged -= OnXpChanged;
        player?.onPartyMembersChanged -= UpdateNotification;
        player?.onShouldShowUpgradableChanged -= UpdateNotification;
        player?.onNewKnownCharacter -= OnNewKnownCharacter;
        (player, character) = (null, null);
    }
}
