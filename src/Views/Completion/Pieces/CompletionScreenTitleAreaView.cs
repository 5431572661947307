using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Campaign;
using Game.Completion.Titles;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Completion.Pieces;

/// The heading of a result screen, such as that of a battle, with the earned stars. They are animated when the heading becomes visible.
public sealed class CompletionScreenTitleAreaView : Component
{
    public const float StarsDelay = .6f, StarsStagger = .15f, StarSeconds = .1f;
    const float WordTop = 175, WordEnd = 420, LinesEnd = 470;

    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly AudioManager audio = null!;
    [Inject] readonly SagaDifficultiesConfigObject difficulties = null!;

    (string Title, string Description)? tooltip;
    int earned, load;

    public required SceneObject title { get; init; }
    public required Label subtitle { get; init; }
    public required Button infoButton { get; init; }
    public required SpriteGraphic[] stars { get; init; }
    public required SceneObject performanceLines { get; init; }

    /// True if the title area of the result screen shows a banner instead of the stars.
    public bool HasBanner { get; set; }

    /// The time in seconds until the last earned star has appeared on a battle's result screen. 0 without stars.
    public float LastStarsSequenceDurationSeconds => earned == 0 ? 0 : StarsDelay + StarsStagger * (earned - 1) + StarSeconds;

    public void Load(CompletionScreenTitleAreaViewModel viewModel)
    {
        var banner = viewModel.BannerState;
        var (size, color) = banner switch
        {
            CompletionScreenTitleBannerState.Victory => (145, TitleGradient.Gold),
            CompletionScreenTitleBannerState.Defeat => (145, TitleGradient.Steel),
            CompletionScreenTitleBannerState.Guild => (120, TitleGradient.Cream),
            _ => (88, TitleGradient.Gold),
        };
        title.Clear().BigTitle(viewModel.Title ?? "", size, color, arch: size * .12f).Fill().Pops();
        subtitle.Text = viewModel.Subtitle ?? "";

        performanceLines.Clear();
        if (banner is CompletionScreenTitleBannerState.Victory or CompletionScreenTitleBannerState.Guild || viewModel.ForceShowPerformanceSummary)
        {
            AddLine(viewModel.PerformanceSummary);
            AddLine(viewModel.PerformanceDamageSummary);
        }

        var won = banner == CompletionScreenTitleBannerState.Victory ? viewModel.Stars : null;
        (earned, tooltip) = (won?.ActualValue() ?? 0, viewModel.TooltipData);
        infoButton.Object.SetActive(won is not null);
        var full = difficulties.UI[viewModel.Difficulty ?? SagaDifficulty.Normal].starSpriteFull;
        foreach (var star in stars) star.Hidden().ShowIcon(won == StageStars.BlitzStars ? "star-blitz" : full);
        if (IsOn) OnEnable();
    }

    protected override void OnCreate() => infoButton.Clicked += () =>
    {
        if (tooltip is var (name, description)) tooltips.ShowTooltipUsingPayload(new(infoButton.Object, new() { Title = name, Description = description }));
    };

    protected override void OnEnable() => _ = Run(token => AnimateStars(++load, token));

    /// The part of a battle result's heading that is enlarged in wide windows. If there are no stars above the title, it starts at the title.
    internal WideOutcomeLayout.Band WideBand(SceneObject part) => new(part, Width: 720, () =>
    {
        var top = -Object.Position.Y;
        return (top + (HasBanner || infoButton.Object.ActiveSelf ? 0 : WordTop), top + (performanceLines.Children.Count > 0 ? LinesEnd : WordEnd));
    });

    void AddLine(PerformanceLine? line)
    {
        if (line is not { Text.Length: > 0 }) return;

        performanceLines.Chip(line.Icon, line.Text, out _, out var label);
        if (line.Color is { } color) label.Style = label.Style with { Color = color.ToRgbColor().Light(.35) };
    }

    async Task AnimateStars(int loadId, CancellationToken token)
    {
        for (var i = 0; i < earned; i++)
        {
            await Loop.Delay(i == 0 ? StarsDelay : StarsStagger, unscaled: true, token);
            if (loadId != load) return;

            stars[i].Object.SetActive(true);
            Loop.Later(StarSeconds, audio.PlayStarSfx, unscaled: true, token);
        }
    }
}
