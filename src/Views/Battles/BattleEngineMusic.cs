/*
 * Picks one track when the battle's info is injected, pushes it to the audio manager on enable and
 * pops the same track under the same name on disable.
 */
using Engine;
using Engine.Audio;
using Game.Stages;
using Game.Widgets.Audio;
using Infrastructure.Assets;
using Infrastructure.Wiring;

namespace Game.Battles;

/// Plays the stage's or the arena's music while the battle is shown.
public sealed class BattleEngineMusic : Component
{
    [Inject] readonly IAudioManager audio = null!;
    AssetRef<Sound>? track;

    /// <summary>
    /// The two special stage types take precedence over a stage's own list. A missing or empty list
    /// leaves track null, and then nothing is pushed or popped.
    /// </summary>
    [Inject]
    public void Construct(BattleInfo info) => track = info.StageData switch
    {
        RuzOriBattleStageData or TowersArenaBattleStageData => audio.RuzOriBattleMusic,
        { BackgroundMusicClipReferences: [_, ..] tracks } => new(tracks[Random.Shared.Next(tracks.Count)]),
        _ => null,
    };

    protected override void OnEnable()
    {
        if (track != null) audio.PushMusic(track, nameof(BattleEngineMusic));
    }

    protected override void OnDisable()
    {
        if (track != null) audio.PopMusic(track, nameof(BattleEngineMusic));
    }
}
