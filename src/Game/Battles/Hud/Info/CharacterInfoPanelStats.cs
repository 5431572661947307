using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Info;

/// Health and the numbers that count in a battle. Each explains itself when it is tapped.
public sealed class CharacterInfoPanelStats : Component
{
    IInfoTooltipManager infoTooltipManager = null!;
    bool isDragon;

    public sealed record Stat(CharacterStatType Type, Button Button, Painting Icon, Label Value);

    public required ProgressBar HealthBar { get; init; }
    public required Stat[] Stats { get; init; }

    [Inject]
    public void Construct(IInfoTooltipManager infoTooltipManager) => this.infoTooltipManager = infoTooltipManager;

    public void Setup(ICharacter character, bool isEnemy)
    {
        isDragon = character.IsDragon;
        (HealthBar.Color, HealthBar.Part) = (isEnemy ? BarColor.Enemy : BarColor.Ally, character.HealthPercentage);
        HealthBar.Label.Text = $"{character.CurrHealth.ToGameString()} / {character.MaxHealth.ToGameString()}";
        foreach (var stat in Stats) stat.Value.Text = character.GetStatValueByType(stat.Type).ToGameString(GameStringShortenFormatCondition.From10K);
    }

    protected override void OnCreate()
    {
        foreach (var stat in Stats)
            stat.Button.Clicked += () => infoTooltipManager.ShowTooltipUsingPayload(infoTooltipManager.CreatePayloadForStat(stat.Type, stat.Icon.Picture, stat.Button.Object, isDragon: isDragon));
    }
}
