/*
 * Shows one size and colour of dragon food in a NeededItemView and reports clicks together with
 * that size and colour. Init can be called again for another food, which later clicks then report.
 */
using Engine;
using Game.Altars;
using Game.Rewards.Items;

namespace Game.Spare;

/// A type of dragon food with the owned and the required amount. Only clickable while OnClicked has handlers.
public sealed class DragonFoodDisplayView(NeededItemView display) : Component
{
    Action<DragonFoodSize, DragonFoodColor>? clicked;
    (DragonFoodSize Size, DragonFoodColor Color) shown;

    /// <summary>
    /// Removing the last handler leaves null. With two handlers, removing one keeps the button
    /// clickable, and removing the second disables it.
    /// </summary>
    public event Action<DragonFoodSize, DragonFoodColor>? OnClicked
    {
        add => display.button.Interactable = (clicked += value) is not null;
        remove => display.button.Interactable = (clicked -= value) is not null;
    }

    public static DragonFoodDisplayView Build(ISceneElement parent)
    {
        var display = NeededItemView.Build(parent);
        display.button.Interactable = false;
        return display.Object.Add(new DragonFoodDisplayView(display));
    }

    public void Init(DragonFoodColor feedColor, DragonFoodSize feedSize, int amountInStock, int amountRequired)
    {
        // Init takes the colour first, but the tuple and OnClicked have the size first.
        shown = (feedSize, feedColor);
        display.Init(DragonFoodIcons.Get(feedColor, feedSize), amountInStock, amountRequired);
    }

    protected override void OnCreate() => display.button.Clicked += () => clicked?.Invoke(shown.Size, shown.Color);
}
