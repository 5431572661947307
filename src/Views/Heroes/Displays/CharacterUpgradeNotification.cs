/*
 * Shows a badge while the tracked character can be ranked up. Init moves the event subscriptions
 * to a new player and character, and their events lead to UpdateNotification, which evaluates the
 * whole condition again. OnDestroy calls Init with nulls, so the same path removes the
 * subscriptions.
 */
using Engine;
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Rewards;
using Infrastructure.Device;
using Infrastructure.Wiring;

namespace Game.Heroes.Displays;

/// A badge on heroes whose rank can be increased.
public sealed class CharacterUpgradeNotification : Component
{
    [Inject] readonly IGameProgressManager progressManager = null!;
    [Inject] readonly Application application = null!;
    IPlayer? player;
    ICharacter? character;
    Action<ExperienceHolder, ExperienceHolder.ExperienceSource>? xpListener;

    public required SceneObject badge { get; init; }

    /// Sets the hero whose possible rank-up the badge shows. Can be called repeatedly by lists that reuse their cells.
    public void Init(IPlayer? localPlayer, ICharacter? characterToTrack)
    {
        xpListener ??= OnXpChanged;
        // The old character must be released before the field is overwritten, or a reused cell
        // would keep reacting to a hero it no longer shows. If the same character is set again,
        // this also prevents a double subscription.
        character?.onXpChanged -= xpListener;
        character = characterToTrack;
        character?.onXpChanged += xpListener;
        if (player != localPlayer) SubscribeTo(localPlayer);
        UpdateNotification();
    }

    public void UpdateNotification()
    {
        // Init(null, null) from OnDestroy also ends here, so the badge is left alone once the
        // component is no longer alive or the application quits.
        if (application.IsQuitting || !IsAlive) return;
        // The null checks come first because the later conditions use the player and the
        // character.
        badge.SetActive(player is not null && character is { ShouldShowUpgradable: true } && progressManager.AllowBarracksForPlayer()
            && !player.IsCharacterLockedInStatus(character) && player.CanRankUpCharacter(character));
    }

    protected override void OnDestroy() => Init(null, null);

    void OnXpChanged(ExperienceHolder holder, ExperienceHolder.ExperienceSource source) => UpdateNotification();
    void OnNewKnownCharacter(KnownHeroData known) => UpdateNotification();

    void SubscribeTo(IPlayer? next)
    {
        player?.onPartyMembersChanged -= UpdateNotification;
        player?.onShouldShowUpgradableChanged -= UpdateNotification;
        player?.onNewKnownCharacter -= OnNewKnownCharacter;
        player = next;
        player?.onPartyMembersChanged += UpdateNotification;
        player?.onShouldShowUpgradableChanged += UpdateNotification;
        player?.onNewKnownCharacter += OnNewKnownCharacter;
    }
}
