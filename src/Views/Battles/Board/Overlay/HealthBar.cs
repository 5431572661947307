using Engine;
using Engine.Drawing;
using Game.Battles.Automation;
using Game.Characters;
using Game.StaticData.Colors;
using Game.Widgets.Sliders;
using Infrastructure.Wiring;
using static Game.StaticData.Colors.ColorsLibraryConsts.Battle;
using static Game.Widgets.Sliders.GenericAnimatedSliderViewModel;

namespace Game.Battles.Board.Overlay;

/// A character's health, what an action would do to it, and how much of it is out of reach for now.
public sealed class HealthBar : Component
{
    const float AnimationSpeed = 3, LossStaysSeconds = .25f;
    [Inject] readonly IColorsLibrary colorsLibrary = null!;
    ICharacter character = null!;
    int health;

    public required GenericAnimatedSliderView hpBar { get; init; }
    public required SpriteGraphic disabledHpBar { get; init; }

    public State State => hpBar.ViewModel!.CurrentState;

    /// What lowers the most health that one can have leaves the bar as long as it was.
    int Most => Math.Max(1, Math.Max(character.MaxHealth, character.GetStatValueByType(CharacterStatType.MaxHealth, StatFilter.PreContext)));
    State Plain => new(0, Most, character.CurrHealth);

    public void Init(ICharacter character, bool isLocalPlayerHero, bool isBoss)
    {
        (this.character, health) = (character, character.CurrHealth);
        var state = Plain with { fillColor = colorsLibrary.GetColor(isLocalPlayerHero ? HpBar.BASE_ALLY : HpBar.BASE_ENEMY), textFormat = "" };
        hpBar.Init(new(state, shouldAnimateDamageHighlight: true, isMinPercentAllowed: !isBoss, animationSpeed: AnimationSpeed));
        RefreshDisabled();
    }

    /// What is lost stays light for a moment, then drains.
    public void Follow()
    {
        var (now, lost) = (Plain, health - character.CurrHealth);
        health = character.CurrHealth;
        if (!hpBar.IsOn) Set(now);
        else if (lost <= 0) hpBar.ViewModel!.AnimateState(now);
        else
        {
            var held = now with { secondValue = lost, secondFillColor = colorsLibrary.GetColor(Labels.ATTACK) };
            Set(held);
            hpBar.ViewModel!.AnimateStateChanges([new(held, held, LossStaysSeconds), new(held, now)]);
        }
        RefreshDisabled();
    }

    public void Predict(ActionPredictionResultPerTarget? prediction)
    {
        if (prediction is null)
        {
            Set(Plain);
            return;
        }
        var isHeal = prediction.maxHealthDelta > 0;
        var room = isHeal ? character.MissingHealth : character.CurrHealth;
        var (sure, most) = (Math.Min(Math.Abs(prediction.SureHealthDelta), room), Math.Min(Math.Abs(prediction.maxHealthDelta), room));
        var (guaranteed, potential) = (colorsLibrary.GetColor(HpBar.PREDICT_GUARANTEED), colorsLibrary.GetColor(HpBar.PREDICT_POTENTIAL));
        Set(isHeal
            ? new(0, Most, character.CurrHealth, null, sure, guaranteed, most - sure, potential)
            : new(0, Most, character.CurrHealth - most, null, most - sure, potential, sure, guaranteed));
    }

    /// Whoever could have more health than before is no longer seen as unhurt.
    public void RefreshDisabled()
    {
        if (State.maxValue != Most) Set(Plain);
        disabledHpBar.Amount = 1 - (float)character.MaxHealth / Most;
        disabledHpBar.Enabled = disabledHpBar.Amount > 0;
    }

    void Set(State state) => hpBar.ViewModel!.SetState(state);
}
