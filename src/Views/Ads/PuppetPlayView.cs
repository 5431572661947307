using Engine;
using Engine.Audio;
using Engine.Drawing;
using Engine.Typography;
using Game.Ads.Stage;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Screens.Dialogs;
using Game.Sounds;
using Game.Widgets.Audio;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Ads;

/// Performs an advertisement as a puppet play. Pauses while a question is shown or the window is minimised.
public sealed class PuppetPlayView : Component, IUpdate
{
    const float CurtainSeconds = .45f, Gathered = .14f;
    [Inject] readonly AudioManager? audio = null;
    readonly AudioSource music = new() { Group = VolumeGroup.Music, Loops = true, Volume = .55f, Clip = MusicTracks.Puppets };
    CharacterAlertDialog? question;
    float time, beatEnd;
    int beat = -1, shownSeconds;
    bool hasOpened, hasEnded, isSilent;

    public event Action? Opened, Ended, Closed;

    public required Spot spot { get; init; }
    public required IReadOnlyDictionary<string, PuppetPlayActor> players { get; init; }
    public required SceneObject[] curtains { get; init; }

    /// The speech bubbles, one for each step of the advertisement. Null for steps without text.
    public required IReadOnlyList<SceneObject?> speeches { get; init; }
    public required SpriteGraphic ring { get; init; }
    public required Label secondsText { get; init; }
    public required RewardCell prize { get; init; }
    public required ActionButton closeButton { get; init; }
    public required ActionButton thanksButton { get; init; }

    /// True while the window is minimised.
    public Func<bool> IsUnseen { get; set; } = () => false;

    public void Update()
    {
        if (!hasOpened)
        {
            hasOpened = true;
            Opened?.Invoke();
        }
        if (IsUnseen() != isSilent) Hush(!isSilent);
        if (hasEnded || isSilent || question is { IsAlive: true }) return;
        time += Loop.UnscaledDelta;
        Draw(Math.Min(1, time / CurtainSeconds));
        while (!hasEnded && time >= beatEnd) GoOn();
    }

    protected override void OnCreate()
    {
        ring.Show(new CountdownRing(IsGroove: false));
        closeButton.Clicked += Leave;
        thanksButton.Clicked += Close;
        Object.Add(music);
        Draw(curtain: 0);
    }

    protected override void OnEnable()
    {
        audio?.TemporaryMuteMusic = true;
        music.CheckAndPlayBGM();
    }

    protected override void OnDisable() => audio?.TemporaryMuteMusic = false;

    void Hush(bool isNow)
    {
        isSilent = isNow;
        if (isNow) music.Pause();
        else music.Resume();
    }

    void Draw(float curtain)
    {
        foreach (var half in curtains) half.Scale = new(1 - (1 - Gathered) * curtain * (2 - curtain), 1);
        ring.Amount = 1 - time / Spot.Length;
        var seconds = (int)MathF.Ceiling(Math.Max(0, Spot.Length - time));
        if (seconds != shownSeconds) secondsText.Text = $"{shownSeconds = seconds}";
    }

    void GoOn()
    {
        if (beat >= 0) speeches[beat]?.SetActive(false);
        if (++beat == spot.Beats.Count)
        {
            End();
            return;
        }
        var now = spot.Beats[beat];
        beatEnd += now.Seconds;
        var player = players[now.Who];
        if (now.Goes is { } place) player.GoTo(place);
        else player.Do(now.Motion ?? "Talk");
        foreach (var (other, motion) in now.Meanwhile) players[other].Do(motion);
        if (now.Effect is { } effect) players[now.On ?? now.Who].Show(effect);
        if (now.Becomes is { } thing) players[now.On!].Become(thing);
        speeches[beat]?.SetActive(true);
    }

    /// Gives the reward before the final animation, so that the player can already close the advertisement.
    void End()
    {
        hasEnded = true;
        Ended?.Invoke();
        foreach (var player in players.Values) player.Do("Bow");
        closeButton.Object.SetActive(false);
        thanksButton.Object.SetActive(true);
        thanksButton.Pops();
        prize.Bobs(14, .5f);
    }

    void Leave()
    {
        if (hasEnded)
        {
            Close();
            return;
        }
        question?.CloseIfShowing();                               // the previous question may be hidden behind another screen
        question = CharacterAlertDialog.LoadDialog("Ads.Leave".Translate(),
            okStringLeft: "Ads.Leave.Yes".Translate(), cancelStringLeft: "Ads.Leave.No".Translate(),
            sentiment: CharacterAlertDialog.DialogSentiment.Negative, forceDialogToDisplayOnTopOfEverything: true);
        question.onAccept += Close;
    }

    void Close()
    {
        if (!IsAlive) return;
        Object.Destroy();
        Closed?.Invoke();
    }
}
