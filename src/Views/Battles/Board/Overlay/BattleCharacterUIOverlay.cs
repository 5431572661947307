/*
 * Switches a character's display between its present state and a predicted action. Init subscribes
 * to the character's events, which then keep health, shields and statuses current. ShowPrediction
 * puts predicted values into the same shield badge and health bar and hides the statuses;
 * HidePrediction, or any change of health, brings the present values back. Whether the prediction
 * container is active is the only record of the mode, so the order in which it is switched
 * matters.
 */
using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Battles.Automation;
using Game.Characters;
using Game.Kit;
using Game.StaticData.Colors;
using Game.StaticData.Icons;
using Infrastructure.Enums;
using Infrastructure.Formatting;
using Infrastructure.Wiring;
using static Game.StaticData.Colors.ColorsLibraryConsts.Battle;

namespace Game.Battles.Board.Overlay;

/// The display at a character's feet: class, health, shields and statuses. While the player is aiming, also the predicted effect.
public sealed class BattleCharacterUIOverlay : Component
{
    /// <summary>
    /// Replaces a missing prediction. Shared by all overlays, so it must not be changed.
    /// </summary>
    static readonly ActionPredictionResultPerTarget emptyPredictionResult = new();

    /// The predicted effect of an action on this character. A copy, since the rules reuse their objects.
    readonly ActionPredictionResultPerTarget predictionResult = new();
    [Inject] readonly IColorsLibrary colorsLibrary = null!;
    /// <summary>
    /// Not set before Init, which is why Release checks for null.
    /// </summary>
    ICharacter character = null!;

    public required HealthBar healthBar { get; init; }
    public required SpriteGraphic classIcon { get; init; }
    public required SpriteGraphic topClassAdvantageArrow { get; init; }
    public required SpriteGraphic shieldImage { get; init; }
    public required Label shieldAmountText { get; init; }
    public required StatusRow statusesContainer { get; init; }
    public required SceneObject predictionContainer { get; init; }
    public required SpriteGraphic willDieIndicator { get; init; }
    public required SpriteGraphic damageImage { get; init; }
    public required Label damageLabel { get; init; }

    public bool IsPredicting => predictionContainer.ActiveSelf;

    public void Init(ICharacter character, bool isLocalPlayerHero, bool isBoss)
    {
        // Must come before the new character is assigned, or the old one would keep its handlers
        // and go on updating this display.
        Release();
        this.character = character;
        character.OnHealthChanged += OnHealthChanged;
        character.OnShieldsChanged += RefreshShields;
        character.OnStatusesChanged += RefreshStatuses;
        character.ContextData.OnDurationsChanged += RefreshStatuses;

        healthBar.Init(character, isLocalPlayerHero, isBoss);
        healthBar.Object.SetActive(character.IsInteractable);
        classIcon.ShowIcon(CharacterClassAndTypeIcons.GetRegularClassIcon(character.ClassId));
        classIcon.Enabled = character is
        {
            IsInteractable: true, Type: not (CharacterTypes.CharacterTypeMinion
            or CharacterTypes.CharacterTypeDynamicBattleObject)
        };
        // Comes last, since it reads the character and refreshes the health bar.
        ShowPresent();
    }

    /// Shows the predicted effect of an action on this character. classRelation tells whether the actor's class has an advantage over the character's.
    public void ShowPrediction(ActionPredictionResultPerTarget? prediction, CharacterClassRelation classRelation)
    {
        prediction ??= emptyPredictionResult;
        // The first prediction is always shown. While one is visible, another replaces it only if
        // ShouldReplaceForDisplay agrees; call HidePrediction to start afresh.
        if (IsPredicting && !predictionResult.ShouldReplaceForDisplay(prediction)) return;
        predictionResult.Copy(prediction);
        predictionContainer.SetActive(true);
        statusesContainer.Object.SetActive(false);
        PredictShields(prediction.shieldDelta);
        PredictHealth(prediction);
        // Pure healing shows no arrow: it needs a change of shields or possible damage.
        topClassAdvantageArrow.Enabled = prediction.shieldDelta != 0 || prediction.maxHealthDelta < 0;
        topClassAdvantageArrow.Show(new ClassAdvantageArrow(colorsLibrary.GetColor(ColorOf(classRelation)).ToRgbColor(), classRelation));
    }

    public void HidePrediction()
    {
        if (!IsPredicting) return;
        healthBar.Predict(null);
        ShowPresent();
    }

    protected override void OnDestroy() => Release();

    /// <summary>
    /// Can be called before Init and more than once, since removing an absent handler has no
    /// effect.
    /// </summary>
    void Release()
    {
        character?.OnHealthChanged -= OnHealthChanged;
        character?.OnShieldsChanged -= RefreshShields;
        character?.OnStatusesChanged -= RefreshStatuses;
        character?.ContextData.OnDurationsChanged -= RefreshStatuses;
    }

    void ShowPresent()
    {
        // Must be first: RefreshStatuses shows the row only if IsPredicting is already false.
        predictionContainer.SetActive(false);
        topClassAdvantageArrow.Enabled = false;
        RefreshShields();
        RefreshStatuses();
    }

    void OnHealthChanged()
    {
        // The prediction was based on the old health, so it is dropped before the bar follows the
        // new value. At zero health the whole display disappears, and it returns if health rises
        // again.
        HidePrediction();
        healthBar.Follow();
        Object.SetActive(character.CurrHealth > 0);
    }

    void RefreshShields() => ShowShields(character.CurrShields > 0, character.CurrShields.ToGameString(), DEFAULT_SHIELD_COLOR);

    void RefreshStatuses()
    {
        // Durations can change during a prediction. The row's content is then updated, but it
        // stays hidden.
        statusesContainer.Object.SetActive(!IsPredicting);
        statusesContainer.Show(character);
        healthBar.RefreshDisabled();
    }

    void PredictShields(int delta)
    {
        // With 3 shields, a delta of -3 leaves none and shows a broken badge without a number,
        // while -2 shows "-2". A delta of 0 hides the badge.
        var breaks = character.CurrShields + delta < 1;
        var text = breaks ? "" : delta > 0 ? $"+{delta.ToGameString()}" : $"-{(-delta).ToGameString()}";
        ShowShields(delta != 0, text, delta > 0 ? GAIN_SHIELD_ICON_COLOR : LOSE_SHIELD_ICON_COLOR, breaks);
    }

    void ShowShields(bool isShown, string text, string color, bool isBroken = false)
    {
        if (!shieldImage.Object.SetActiveState(isShown)) return;
        shieldImage.Show(new ShieldBadge(colorsLibrary.GetColor(color).ToRgbColor(), isBroken));
        shieldAmountText.Text = text;
    }

    void PredictHealth(ActionPredictionResultPerTarget prediction)
    {
        var (guaranteedAmount, most) = (prediction.minHealthDelta, prediction.maxHealthDelta);
        // An effect that may also do nothing, such as 0 to -40, shows no number, because only the
        // guaranteed amount is displayed.
        var hasNumber = guaranteedAmount != 0 && most != 0;
        damageImage.Object.SetActive(hasNumber);
        damageImage.ShowIcon(most < 0 ? "attack" : "health");
        damageLabel.Object.SetActive(hasNumber);
        // Limited to what can take effect: 50 damage to a character with 30 health shows 30, and
        // healing 50 when 20 are missing shows 20.
        damageLabel.Text = Math.Min(Math.Abs(guaranteedAmount), guaranteedAmount < 0 ? character.CurrHealth : character.MissingHealth).ToGameString();
        willDieIndicator.Object.SetActive(prediction.isGuaranteedKill);
        healthBar.Predict(prediction);
    }

    static string ColorOf(CharacterClassRelation relation) => relation switch
    {
        CharacterClassRelation.Advantage => BATTLE_CLASS_ADVANTAGE,
        CharacterClassRelation.Disadvantage => BATTLE_CLASS_DISADVANTAGE,
        CharacterClassRelation.Neutral => BATTLE_CLASS_NEUTRAL,
        _ => SwitchCaseUtils.UnhandledEnumValue(relation, BATTLE_CLASS_NEUTRAL),
    };
}
