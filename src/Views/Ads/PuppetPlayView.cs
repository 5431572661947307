/*
 * Runs a puppet play from the opening of the curtains to the bow. Update advances a single clock,
 * from which Draw sets the curtains, the ring and the seconds, and GoOn starts each beat when the
 * one before is over. After the last beat End raises Ended and offers the thanks button; Close
 * destroys the view and raises Closed. The clock stands still while the window is unseen or the
 * dialog of Leave is open.
 */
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

/// Performs an advertisement as a puppet play. Pauses while the player is asked whether to leave it, or while the window is minimised.
public sealed class PuppetPlayView : Component, IUpdate
{
    const float CurtainSeconds = .45f, Gathered = .14f;
    [Inject] readonly AudioManager? audio = null;
    readonly AudioSource music = new() { Group = VolumeGroup.Music, Loops = true, Volume = AudioManager.MusicVolume, Clip = MusicTracks.Puppets };
    CharacterAlertDialog? dialog;
    /// <summary>
    /// Both count from the start of the play. stepEnd is 0 at first, so the first beat begins in
    /// the first running Update, while the curtains still open.
    /// </summary>
    float time, stepEnd;
    int stepIndex = -1, shownSeconds;
    bool hasOpened, hasEnded, isSilent;

    /// <summary>
    /// Opened comes with the first Update, Ended after the last beat, and Closed when the view is
    /// destroyed. Closed without Ended means that the player left early.
    /// </summary>
    public event Action? Opened, Ended, Closed;

    public required Spot spot { get; init; }
    public required IReadOnlyDictionary<string, PuppetPlayActor> players { get; init; }
    public required SceneObject[] curtains { get; init; }

    /// The speech bubbles, one for each step of the puppet play that is shown as an advertisement. Null for steps without text.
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
        // Checked before the return below, as otherwise the music could not resume once the window
        // is seen again.
        if (IsUnseen() != isSilent) SetMuted(!isSilent);
        if (hasEnded || isSilent || dialog is { IsAlive: true }) return;
        // Several beats can start in one frame if it took long: the loop catches up until stepEnd
        // lies ahead of the clock or the play has ended.
        time += Loop.UnscaledDelta;
        Draw(Math.Min(1, time / CurtainSeconds));
        while (!hasEnded && time >= stepEnd) GoOn();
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
        // Silences the music of the game while this view is active; OnDisable lifts that again.
        audio?.TemporaryMuteMusic = true;
        music.CheckAndPlayBGM();
    }

    protected override void OnDisable() => audio?.TemporaryMuteMusic = false;

    void SetMuted(bool shouldBeSilent)
    {
        isSilent = shouldBeSilent;
        if (shouldBeSilent) music.Pause();
        else music.Resume();
    }

    void Draw(float curtain)
    {
        // Opens quickly and then slows down. The width goes from 1 at curtain 0 through 1 - .86 *
        // .75 = .355 at .5 to .14 at 1, where the cloth stays gathered at the side.
        foreach (var half in curtains) half.Scale = new(1 - (1 - Gathered) * curtain * (2 - curtain), 1);
        ring.Amount = 1 - time / Spot.Length;
        // Rounded up, so 0 appears only when the time is over. The text is replaced only when the
        // number changes, not in each frame.
        var seconds = (int)MathF.Ceiling(Math.Max(0, Spot.Length - time));
        if (seconds != shownSeconds) secondsText.Text = $"{shownSeconds = seconds}";
    }

    void GoOn()
    {
        if (stepIndex >= 0) speeches[stepIndex]?.SetActive(false);
        if (++stepIndex == spot.Beats.Count)
        {
            End();
            return;
        }
        var now = spot.Beats[stepIndex];
        // Added to the previous end and not to the current time, so that late frames do not add up
        // to a delay.
        stepEnd += now.Seconds;
        var actor = players[now.Who];
        // Walking takes precedence: a beat with Goes ignores its Motion.
        if (now.Goes is { } index) actor.GoTo(index);
        else actor.Do(now.Motion ?? "Talk");
        foreach (var (other, motion) in now.Meanwhile) players[other].Do(motion);
        if (now.Effect is { } effect) players[now.On ?? now.Who].Show(effect);
        // A transformation needs On to name the actor, whereas an effect without On falls on the
        // one whose beat it is.
        if (now.Becomes is { } thing) players[now.On!].Become(thing);
        speeches[stepIndex]?.SetActive(true);
    }

    /// Gives the reward before the final animation, so that the player can already close the advertisement.
    void End()
    {
        hasEnded = true;
        Ended?.Invoke();
        foreach (var actor in players.Values) actor.Do("Bow");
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
        // Opening the dialog also stops the clock in Update, which runs on as soon as the dialog
        // is gone.
        dialog?.CloseIfShowing();                               // the previous question may be hidden behind another screen
        dialog = CharacterAlertDialog.LoadDialog("Ads.Leave".Translate(),
            okStringLeft: "Ads.Leave.Yes".Translate(), cancelStringLeft: "Ads.Leave.No".Translate(),
            sentiment: CharacterAlertDialog.DialogSentiment.Negative, forceDialogToDisplayOnTopOfEverything: true);
        dialog.onAccept += Close;
    }

    void Close()
    {
        // Keeps Closed from being raised a second time when the view is already destroyed.
        if (!IsAlive) return;
        Object.Destroy();
        Closed?.Invoke();
    }
}
