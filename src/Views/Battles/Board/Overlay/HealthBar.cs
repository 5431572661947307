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

/// A character's health bar. Also shows the predicted damage, and by how much the character's maximum health is currently reduced.
public sealed class HealthBar : Component
{
    const float AnimationSpeed = 3, LossStaysSeconds = .25f;
    [Inject] readonly IColorsLibrary colorsLibrary = null!;
    ICharacter character = null!;
    int health;

    public required GenericAnimatedSliderView hpBar { get; init; }
    public required SpriteGraphic disabledHpBar { get; init; }

    public State State => hpBar.ViewModel!.CurrentState;

    /// The health at which the bar is full. Isn't reduced by temporary effects on the maximum.
    int Maximum => Math.Max(1, Math.Max(character.MaxHealth, character.GetStatValueByType(CharacterStatType.MaxHealth, StatFilter.PreContext)));
    State UnpredictedState => new(0, Maximum, character.CurrHealth);

    public void Init(ICharacter character, bool isLocalPlayerHero, bool isBoss)
    {
        (this.character, health) = (character, character.CurrHealth);
        var state = UnpredictedState with { fillColor = colorsLibrary.GetColor(isLocalPlayerHero ? HpBar.BASE_ALLY : HpBar.BASE_ENEMY), textFormat = "" };
        hpBar.slider.IsNotched = !isLocalPlayerHero;
        hpBar.Init(new(state, shouldAnimateDamageHighlight: true, isMinPercentAllowed: !isBoss, animationSpeed: AnimationSpeed));
        RefreshDisabled();
    }

    /// Animates the bar to the current health. Lost health is highlighted for a moment.
    public void Follow()
    {
        var (now, lost) = (UnpredictedState, health - character.CurrHealth);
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
            Set(UnpredictedState);
            return;
        }
        var isHeal = prediction.maxHealthDelta > 0;
        var room = isHeal ? character.MissingHealth : character.CurrHealth;
        var (guaranteedAmount, most) = (Math.Min(Math.Abs(prediction.SureHealthDelta), room), Math.Min(Math.Abs(prediction.maxHealthDelta), room));
        var (guaranteed, potential) = (colorsLibrary.GetColor(HpBar.PREDICT_GUARANTEED), colorsLibrary.GetColor(HpBar.PREDICT_POTENTIAL));
        Set(isHeal
            ? new(0, Maximum, character.CurrHealth, null, guaranteedAmount, guaranteed, most - guaranteedAmount, potential)
            : new(0, Maximum, character.CurrHealth - most, null, most - guaranteedAmount, potential, guaranteedAmount, guaranteed));
    }

    /// Updates the part of the health bar that is unavailable because the maximum health was reduced. Also updates the bar itself if the maximum has
    /// increased.
    public void RefreshDisabled()
    {
        if (State.maxValue != Maximum) Set(UnpredictedState);
        disabledHpBar.Amount = 1 - (float)character.MaxHealth / Maximum;
        disabledHpBar.Enabled = disabledHpBar.Amount > 0;
    }

    void Set(State state) => hpBar.ViewModel!.SetState(state);
}
