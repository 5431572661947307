using Engine;
using Engine.Audio;
using Game.Widgets.Audio;
using Infrastructure.Assets;
using Infrastructure.Wiring;

namespace Game.Battles;

/// One of the stage's tunes, for as long as the battle is seen.
public sealed class BattleEngineMusic : Component
{
    [Inject] readonly IAudioManager audio = null!;
    AssetRef<Sound>? track;

    [Inject]
    public void Construct(BattleInfo info)
    {
        if (info.StageData?.BackgroundMusicClipReferences is [_, ..] tunes) track = new(tunes[Random.Shared.Next(tunes.Count)]);
    }

    protected override void OnEnable()
    {
        if (track != null) audio.PushMusic(track, nameof(BattleEngineMusic));
    }

    protected override void OnDisable()
    {
        if (track != null) audio.PopMusic(track, nameof(BattleEngineMusic));
    }
}
