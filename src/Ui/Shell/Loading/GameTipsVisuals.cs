using Engine;
using Engine.Typography;
using Infrastructure.Chance;
using Infrastructure.Localization;

namespace Game.Shell.Loading;

/// Shows a tip about the game, which changes after a while.
public sealed class GameTipsVisuals : Component
{
    const double MIN_TIME_BETWEEN_TIPS_SECONDS = 10;
    const int TIPS_COUNT = 72;
    static (string Text, double Time, GameLanguages Language)? last;

    public required Label tipsText { get; init; }

    public string Tip
    {
        get => tipsText.Text;
        set => tipsText.Text = value;
    }

    /// Shows the current tip for players on the loading screen, which is the same for all labels.
    public void RandomTip()
    {
        var (now, language) = (Loop.UnscaledTime, Texts.Language);
        if (last is not { } tip || now - tip.Time >= MIN_TIME_BETWEEN_TIPS_SECONDS || tip.Language != language)
            last = tip = ($"Loading.Tip{GameRandom.NextIntInRange(0, TIPS_COUNT - 1)}".Translate(), now, language);
        Tip = tip.Text;
    }

    protected override void OnEnable() => RandomTip();
}
