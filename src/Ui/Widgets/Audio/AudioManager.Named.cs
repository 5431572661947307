/*
 * Translates purposes such as a battle or an opened chest into asset names, then passes them to
 * the general methods of this class. Music goes through FindTrack, which gives both the track and
 * the screen id under which it is stacked. Effects go through Play. PushMusic and PopMusic for the
 * same type must agree on the screen id, since that is how the entry is found again.
 */
using Engine.Audio;
using Game.Rewards;
using Game.Shell;
using Game.Sounds;
using Infrastructure.Assets;

namespace Game.Widgets.Audio;

/// The part of the audio manager that plays sounds and music by their purpose.
partial class AudioManager
{
    /// <summary>
    /// Rovuvode and PhantomPortal have different screen ids, so both can be on the stack and end
    /// independently.
    /// </summary>
    public enum MusicType { Battle = 0, RuzOri = 1, Rovuvode = 2, Kingdom = 3, Cutscene = 4, PhantomPortal = 5 }

    public enum NotificationSfxType { Progress = 0, Counter = 1, Completion = 2 }

    /// <summary>
    /// No MusicType stands for this track, so it has to be pushed and popped with the overloads
    /// that take a track and a screen id.
    /// </summary>
    public AssetRef<Sound> RuzOriBattleMusic { get; } = new(nameof(MusicTracks.Duel));

    /// The kingdom's music: that of the season, if it has its own. ScreenId is the screen for which PushMusic plays it.
    public (AssetRef<Sound> Track, string ScreenId) KingdomSceneMusic
        => (new(seasons?.GetCurrentSeasonConfig()?.KingdomScreenMusic ?? nameof(MusicTracks.Kingdom)), IGameSceneManager.EMPIRE_SCENE);

    public void PushMusic(MusicType musicType) => PushMusic(FindTrack(musicType).Track, FindTrack(musicType).ScreenId);

    /// Ends the music for this purpose. Removes the track that was actually added, since the kingdom's music may have changed meanwhile.
    public void PopMusic(MusicType musicType)
    {
        var screenId = FindTrack(musicType).ScreenId;
        // The search starts at the top of the stack, so only the newest entry of this screen is
        // removed. If there is none, PopMusic finds no match and changes nothing.
        PopMusic(musicStack.FindLast(entry => entry.ScreenId == screenId).Track, screenId);
    }

    /// <summary>
    /// Null is passed on as it is. PlayEffect plays something only if a clip was loaded.
    /// </summary>
    public void PlayEffectIfNotNull(AssetRef<Sound>? clipRef) => PlayEffect(clipRef);
    public void PlayStageCompletionSfx(bool isVictory) => Play(isVictory ? nameof(Effects.Victory) : nameof(Effects.Defeat));
    public void PlayChestOpenSfx() => Play(nameof(Effects.ChestOpens));
    public void PlayChestAppearSfx() => Play(nameof(Effects.ChestFalls));
    public void PlayChestRattleSfx() => Play(nameof(Effects.ChestRattles));
    public void PlayStarSfx() => Play(nameof(Effects.StarLands));
    public void PlayLevelUpSfx() => Play(nameof(Effects.NewLevel));
    /// <summary>
    /// Only diamonds have their own sound. All other rewards, whatever their type, sound like
    /// coins.
    /// </summary>
    public void PlayEffectForRewardType(RewardType rewardType) => Play(rewardType == RewardType.diamond ? nameof(Effects.Gem) : nameof(Effects.Coin));

    public void PlayRewardRevealSfx(bool isPremiumReward)
        => Play(isPremiumReward ? nameof(Effects.GreatReveal) : nameof(Effects.Reveal));

    public void PlayNotificationSfx(NotificationSfxType type) => Play(type switch
    {
        NotificationSfxType.Progress => nameof(Effects.Progress),
        NotificationSfxType.Counter => nameof(Effects.Count),
        NotificationSfxType.Completion => nameof(Effects.Done),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    });

    /// <summary>
    /// The player's setting isn't checked here but when the loaded clip is played, in
    /// CheckAndPlaySFX.
    /// </summary>
    void Play(string name) => PlayEffect(new(name));

    (AssetRef<Sound> Track, string ScreenId) FindTrack(MusicType musicType) => musicType switch
    {
        MusicType.Battle => (new(nameof(MusicTracks.Battle)), IGameSceneManager.BATTLE_SCENE),
        MusicType.RuzOri => (new(nameof(MusicTracks.Arena)), "RuzOriScene"),
        MusicType.Rovuvode => (new(nameof(MusicTracks.Depths)), "RovuvodeScene"),
        MusicType.Kingdom => KingdomSceneMusic,
        MusicType.Cutscene => (new(nameof(MusicTracks.Story)), IGameSceneManager.CUTSCENE_SCENE),
        MusicType.PhantomPortal => (new(nameof(MusicTracks.Phantoms)), "RovuvodeScene.phantomPortal"),
        _ => throw new ArgumentOutOfRangeException(nameof(musicType), musicType, null),
    };
}
