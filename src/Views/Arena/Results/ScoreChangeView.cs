/*
 * Plays a score change as a chain of segments, one for each entry of ScoreChanges. Init has to run
 * before the component is enabled: it stores the change and the rules and shows the starting tier,
 * and OnEnable then starts Animate, which reads them. Animate moves the score and the bar through
 * each segment and calls Announce when a segment's tier differs from the one on display.
 * currentTierType links these steps: ShowTier writes it, and Animate and Announce compare against
 * it.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art.Magic;
using Game.Kit;
using Game.Widgets.Audio;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Arena.Results;

/// Animates the change of the player's arena score from tier to tier. When a new tier is reached, its badge appears with an effect.
public sealed class ScoreChangeView : Component
{
    /// <summary>
    /// Both are seconds of unscaled time, so a change with three entries takes about 3 × (1 + 1) =
    /// 6 seconds.
    /// </summary>
    const float SegmentSeconds = 1, Pause = 1;

    [Inject] readonly AudioManager audio = null!;
    ArenaRules rules = null!;
    ScoreChangeViewModel change = null!;
    TierType currentTierType;

    public event Action<TierType>? OnTierChanged;

    public required Label scoreText { get; init; }
    public required ProgressBar scoreSlider { get; init; }
    public required Label scoreChangeText { get; init; }
    public required Label tierName { get; init; }
    public required SpriteGraphic tierIcon { get; init; }
    public required SpriteGraphic rays { get; init; }
    public required Animator animator { get; init; }

    public static ScoreChangeView Build(SpriteGraphic panel)
    {
        var rays = panel.Paint(new EffectPicture("burst", 0xFFF3B0)).Left(330, 330, x: -84, y: 8)
            .Spins(seconds: 6).FadesAway(wait: 1.6f, seconds: .6f).Hidden();
        var badge = panel.Icon("league-bronze", 130).Left(x: 16, y: 8);
        return panel.Object.Add(new ScoreChangeView
        {
            rays = rays,
            tierIcon = badge,
            animator = badge.Object.Add(new Animator { IsUnscaled = true })
                .State("Rest", new Clip(.01f).Track(size => badge.Object.Scale = new(size), (0, 1)))
                .State("Up", new Clip(.5f).Track(size => badge.Object.Scale = new(size), (0, 2.6f), (.18f, .86f), (.3f, 1.1f), (.5f, 1)))
                .State("Down", new Clip(.6f).Track(size => badge.Object.Scale = new(size), (0, 1), (.25f, .7f), (.6f, 1))),
            tierName = panel.Text("", TextStyles.Title(34)).Aligned(Align.Start).AutoSize(20).TopLeft(290, 46, x: 160, y: 16),
            scoreChangeText = panel.Text("", TextStyles.Number(40)).Aligned(Align.End).AutoSize(22).TopRight(180, 50, x: -24, y: 14),
            scoreSlider = panel.ProgressBar(BarColor.Prize, part: 0).BottomLeft(480, 48, x: 160, y: 24),
            scoreText = panel.Text("", TextStyles.Bright(25)).BottomLeft(480, 48, x: 160, y: 24),
        });
    }

    public void Init(ScoreChangeViewModel change, ArenaRules rules)
    {
        (this.change, this.rules) = (change, rules);
        scoreChangeText.Text = change.ScoreDeltaSum > 0 ? $"+{change.ScoreDeltaSum}" : $"{change.ScoreDeltaSum}";
        // A sum of zero gets no plus sign and is coloured like a loss.
        scoreChangeText.Style = scoreChangeText.Style with { Color = change.ScoreDeltaSum > 0 ? BarColor.Ally.Light : TextStyles.UnaffordableColor };
        // Showing the first tier here keeps Animate from announcing the tier that the player
        // already had.
        if (change.ScoreChanges is not [var first, ..]) return;
        ShowTier(first.tier);
        ShowScore(first, first.startScore);
    }

    protected override void OnEnable()
    {
        rays.Hidden();
        _ = Run(Animate);
    }

    async Task Animate(CancellationToken token)
    {
        foreach (var part in change.ScoreChanges)
        {
            if (part.tier != currentTierType) Announce(part.tier);
            // A segment without a score delta skips the loop and only shows its end score and the
            // pause.
            for (double elapsed = 0; elapsed < SegmentSeconds && part.ScoreDelta != 0; elapsed += Loop.UnscaledDelta)
            {
                var share = elapsed / SegmentSeconds;
                // Eases in and out. With a delta of 40, a quarter of the time gives 40 × 0.15625 =
                // 6.25, so 6 points.
                ShowScore(part, part.startScore + (int)Math.Round(part.ScoreDelta * share * share * (3 - 2 * share)));
                await Loop.Next(token);
            }
            // The loop ends before the share reaches 1, so the exact end score is set here.
            ShowScore(part, part.endScore);
            await Loop.Delay(Pause, unscaled: true, token);
        }
    }

    void Announce(TierType tier)
    {
        // Must be compared before ShowTier, which overwrites currentTierType.
        var isHigher = tier.IsBiggerThan(currentTierType);
        ShowTier(tier);
        rays.Object.SetActive(isHigher);
        animator.Play(isHigher ? "Up" : "Down");
        if (isHigher) audio.PlayLevelUpSfx();
        OnTierChanged?.Invoke(tier);
    }

    void ShowTier(TierType tier)
    {
        currentTierType = tier;
        tierName.Text = tier.ToRomanNumeralRepresentation();
        tierIcon.ShowIcon(rules.Tiers.TierConfigByType(tier)?.Icon ?? "league-bronze");
    }

    void ShowScore(TierScoreChange part, int score)
    {
        // A maximum of int.MaxValue marks a tier without an upper limit: the score then stands
        // alone and the bar is full. Otherwise a score of 250 between 200 and 300 fills half of
        // it.
        var isTop = part.maxScore == int.MaxValue;
        scoreText.Text = isTop ? score.ToGameString() : $"{score.ToGameString()}/{part.maxScore.ToGameString()}";
        scoreSlider.Part = isTop ? 1 : Math.Clamp((score - part.minScore) / (float)(part.maxScore - part.minScore), 0, 1);
    }
}
