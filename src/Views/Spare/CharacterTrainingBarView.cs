/*
 * Shows the gold that training costs and passes clicks on the train button on as
 * OnTrainButtonPressed. Build creates the bar hidden, and each Refresh decides from the view
 * model's CostState whether it is visible. Refresh also reaches beyond the bar, since it fires
 * signals that set the colours of currencies in the top panel.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Bars;
using Game.Currencies;
using Game.Heroes.Training;
using Game.Kit;
using Game.Rewards.Items;
using Infrastructure.Formatting;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Spare;

/// The price of training and the button to start it. Hidden if there is nothing to pay.
public sealed class CharacterTrainingBarView : Component
{
    /// <summary>
    /// Gold, training dummies and the potion currencies of the Faith class. The list is put
    /// together once, when the type is initialized.
    /// </summary>
    static readonly TopPanelCurrency[] colored =
        [TopPanelCurrency.Gold, TopPanelCurrency.TrainDummies, .. PotionCurrencyBarHelper.GetCurrenciesListForPotionClass(PotionClass.Faith, isRtl: false)];

    [Inject] readonly IProjectContextSignalBus signals = null!;

    public event Action? OnTrainButtonPressed;

    public required SpriteGraphic goldSlot { get; init; }
    public required Label goldText { get; init; }
    public required Button trainButton { get; init; }

    public bool IsShowing => Object.ActiveSelf;

    public static CharacterTrainingBarView Build(ISceneElement parent)
    {
        var bar = parent.DarkPanel().Center(540, 100).Hidden();
        var gold = bar.Icon("gold", 52).Left(x: 24);
        return bar.Object.Add(new CharacterTrainingBarView
        {
            goldSlot = gold,
            goldText = gold.Text("", TextStyles.Bright(30)).Aligned(Align.Start).Left(180, 48, x: 60),
            trainButton = bar.ActionButton("HeroCard.Train", Palette.Green, textSize: 30).Right(220, 76, x: -14),
        });
    }

    public void Refresh(CharacterTrainingBarViewModel viewModel)
    {
        var costs = viewModel.TrainingCosts;
        // Only the Pay state shows the bar. The rest of the method runs in the other states too,
        // so the signals are fired even if the bar has just been hidden.
        Object.SetActive(costs.CostState == TrainingCosts.State.Pay);
        // The amount was created as a child of this icon, so a cost of 0 hides both.
        goldSlot.Object.SetActive(costs.Gold != 0);
        goldText.Text = costs.Gold.ToGameString(From10K);
        // Sets the colour in either case, so that the text turns back to cream once the player has
        // enough gold.
        goldText.Style = goldText.Style with { Color = viewModel.HasEnoughGold(costs.Gold) ? Palette.Cream : TextStyles.UnaffordableColor };
        foreach (var currency in colored) signals.TryFire(new UpdateTopPanelCurrencyColor(Palette.Cream, currency));
    }

    protected override void OnCreate() => trainButton.Clicked += () => OnTrainButtonPressed?.Invoke();
}
