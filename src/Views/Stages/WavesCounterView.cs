/*
 * Shows how many waves a portal stage has and, on a click, a tooltip with one line per wave. Init
 * stores the stage and the wave count, and the click handler, attached once in OnCreate, reads
 * these fields when it runs. The tooltip therefore describes the stage of the latest Init.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Campaign;
using Game.Dungeons;
using Game.Kit;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Screens.Tooltips;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Stages;

/// A label with the number of enemy waves in a dungeon where the enemies arrive through a portal. A click shows the rewards for these waves.
public sealed class WavesCounterView : Component
{
    const int TooltipWidth = 500;
    const float Widest = 190;

    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IRovuvodeDefinitionProvider dungeons = null!;
    /// <summary>
    /// Set by each Init, also to null. The click handler uses it without a check and relies on the
    /// chip being hidden for such stages.
    /// </summary>
    RovuvodeStageData? stageData;
    int waves;

    public required Button button { get; init; }
    public required Label text { get; init; }

    string Title => "Campaign.WavesCounter".Translate(("wavesCount", waves)).InCapitals();

    public static WavesCounterView Build(ISceneElement parent)
    {
        var chip = parent.Chip("portal", "", out _, out var label).Center(Widest, 44);
        label.AutoSize(15).Fill(sides: 23, ends: 0).Move(x: 23);
        return chip.Object.Add(new WavesCounterView { button = chip.Clickable(), text = label });
    }

    /// Shows the number of waves if the stage is a portal, from which enemies arrive in waves. Hidden for other stages.
    public void Init(RovuvodeStageData? stage, SagaDifficulty difficulty)
    {
        stageData = stage;
        // Null and stages without a portal end here; the wave count and the text keep their former
        // values behind the hidden chip.
        if (!Object.SetActiveState(stage is { IsPortalStage: true })) return;
        waves = stage!.EnemyDefinition(difficulty).Waves.Count;
        text.Text = Title;
        // A text 100 wide gives a chip of 164; from 126 on the chip stays at 190 and the label's
        // automatic size has to make the text fit.
        Object.SizeDelta = Object.SizeDelta with { X = Math.Min(text.Preferred.X + 64, Widest) };
    }

    protected override void OnCreate() => button.Clicked += () =>
    {
        var waveConfigs = dungeons.GetWaveConfigForStage(stageData!, waves);
        List<PlayerReward> rewards = [.. waveConfigs.Select(wave => wave.Reward)];
        // Works on the list itself, as no result is taken. The rewards are paired with the waves
        // by position below, so their order and count must stay the same.
        rewards.AdjustRewardsToRovuvodeType(stageData!.RovuvodeType);
        tooltips.ShowTooltipUsingPayload(new(text.Object, new()
        {
            Title = Title,
            Description = $"{"Campaign.WavesCounter.TooltipText".Translate()}\n\n"
                + $"{string.Join('\n', waveConfigs.Zip(rewards).Select((pair, index) => Describe(index + 1, pair.First, pair.Second)))}",
            WidthOverride = TooltipWidth,
        }));
    };

    /// <summary>
    /// Amounts from 3 to 5 are written as "3-5", equal ones as a single number. The rune is null
    /// for other items than talent items and then adds nothing to the text.
    /// </summary>
    static string Describe(int number, PortalWaveConfig wave, PlayerReward reward)
    {
        var (fewest, most) = wave.WeightedAmounts.GetMinMax();
        var rune = reward.IsItemOf(PurchaseableItemTypes.TalentItem)
            ? GameConsts.InlineSprites.SpriteForTalentItem(ConsumableItemSystem.ItemIdToTalentRoleCategoryAndType(reward.itemId))
            : null;
        return $"<b>{"Campaign.Wave".Translate()} {number}:</b>{rune} {(fewest == most ? $"{fewest}" : $"{fewest}-{most}")} x {reward.NameWithoutQuantity}";
    }
}
