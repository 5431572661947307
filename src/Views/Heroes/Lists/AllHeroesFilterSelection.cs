/*
 * Shows a list of options in a card below the button that opened it and reports the chosen one.
 * InitWithButtons fills the list, remembers the button as anchor, activates the menu and places
 * it. Option buttons are created on demand and kept, so a later, shorter list hides the surplus.
 * Hiding leaves type and options as they were, and AllHeroesFilter reads type after the menu has
 * closed.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Widgets.Presses;
using Infrastructure.Wiring;

namespace Game.Heroes.Lists;

/// The options of a filter in a menu below its button. A click outside of it closes it.
public sealed class AllHeroesFilterSelection : Component
{
    /// <summary>
    /// At most 8.5 rows fit, so in a longer list the ninth option is cut in half at first.
    /// </summary>
    const float Width = 330, RowHeight = 60, Rim = 12, Gap = 16, MaxRows = 8.5f, HugeSize = 2000;
    static readonly TemplateInstantiator<AllHeroesFilterSelectionButton> template = new(AllHeroesFilterSelectionButton.Create);

    [Inject] readonly Stage stage = null!;
    readonly List<AllHeroesFilterSelectionButton> buttons = [];
    IReadOnlyList<SpriteFilterOption> options = [];
    SceneObject? anchor;

    public event Action<HeroFilterType, SpriteFilterOption>? onButtonPressed;

    public required ClickableObject blockingPanel { get; init; }
    public required SpriteGraphic card { get; init; }
    public required Scroll ScrollView { get; init; }

    /// The filter whose options were shown last.
    public HeroFilterType type { get; private set; }
    public bool IsShown => Object.ActiveSelf;

    /// Creates a menu with filter options that stays within its parent.
    public static AllHeroesFilterSelection Create(ISceneElement parent)
    {
        var container = parent.Child("FilterList").OnCanvas(SortingLayer.UITopFeedback).Fill().Hidden();
        // Reaches 2000 beyond each edge of the container, so that clicks outside of the container
        // close the menu too.
        var outsideArea = container.Child("Around").Add(new TouchArea()).Fill(-HugeSize).Touchable(new ClickableObject());
        var card = container.Child("Card").Add(new SpriteGraphic()).BlockTouches();
        var list = container.Add(new AllHeroesFilterSelection
        {
            blockingPanel = outsideArea,
            card = card,
            ScrollView = card.Viewport().Fill(inset: Rim).Child("Options").Scrolls().Get<Scroll>()!,
        });
        // Subscribed at creation, so the menu is already hidden when handlers added later run.
        // AllHeroesFilter depends on this order: its handler may open another filter's menu, which
        // would otherwise be hidden again.
        outsideArea.onObjectStartClick += _ => list.Hide();
        return list;
    }

    /// <summary>
    /// The type of the option's data decides first, its own sprite is the fallback. Null means a
    /// button without a picture.
    /// </summary>
    public static StaticSprite? PictureOf(SpriteFilterOption option) => option.Data switch
    {
        AbilityTargetingType attack => AttackTypeIcons.GetTargetTypeSprite(attack),
        CharacterBaseData hero => new HeadPicture(hero.CharClass),
        _ => option.Sprite is { } icon ? new IconPicture(icon) : null,
    };

    /// Shows the options of a filter in a list at `below`, the button that opens it. `filter` is only needed by lists of heroes.
    public void InitWithButtons(IReadOnlyList<SpriteFilterOption> choices, ISceneElement below,
        int chosenId = SpriteFilterOption.All, HeroFilterType filter = default)
    {
        (type, options) = (filter, choices);
        while (buttons.Count < options.Count) AddButton(buttons.Count);
        foreach (var (i, button) in buttons.Index())
            if (button.Object.SetActiveState(i < options.Count))
                button.InitWithSprite(options[i].Text, PictureOf(options[i]), isLit: options[i].Id == chosenId);
        anchor = below.Object;
        Object.SetActive(true);
        PlaceAtButton();
        ScrollView.Object.SizeDelta = new(0, options.Count * RowHeight);
        // The first option gives 1, the last 0. With 11 options and the sixth chosen, 5 % 11 / 10
        // gives 0.5. If none matches, the count is 11, and 11 % 11 = 0 scrolls to the start. The
        // two Math.Max calls prevent a division by zero for lists with no or one option.
        ScrollView.Normalized = new(0, 1 - options.TakeWhile(option => option.Id != chosenId)
            .Count() % Math.Max(options.Count, 1) / Math.Max(options.Count - 1f, 1));
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnEnable() => ListenWhileOn(() => stage.Settled += PlaceAtButton, () => stage.Settled -= PlaceAtButton);

    void AddButton(int index)
    {
        var button = template.Create(ScrollView).Top(Width - 2 * Rim, RowHeight - 4, y: index * RowHeight + 2);
        // Looks up the option at the time of the click, so a reused button reports the one from
        // the current list.
        button.button.Clicked += () =>
        {
            // Comes before the event, so that a listener can open a menu again without it being
            // closed here.
            Hide();
            onButtonPressed?.Invoke(type, options[index]);
        };
        buttons.Add(button);
    }

    void PlaceAtButton()
    {
        // Leaves the card where it is if no button was given yet or the button no longer exists.
        if (anchor is not { IsAlive: true } button) return;
        // The middle of the button's lower edge, measured from the container's lower left corner.
        var foot = Object.ToLocal(button.ToWorld(button.Min + new Vector2(button.Size.X / 2, 0))) - Object.Min;
        // Centred below the button, but 12 away from the sides. In a container 1000 wide with the
        // button at 900, 735 becomes 658. The container must be at least 354 wide, as Math.Clamp
        // throws if the maximum is below the minimum.
        var left = Math.Clamp(foot.X - Width / 2, Rim, Object.Size.X - Width - Rim);
        // Three options need 3 * 60 + 24 = 204. Twenty need 534, but with the button's edge at 400
        // they get 368, which leaves 16 below the card. The available room counts as at least 270,
        // even if there is less.
        var height = Math.Min(Math.Min(options.Count, MaxRows) * RowHeight + 2 * Rim, Math.Max(foot.Y - 2 * Gap, 4.5f * RowHeight));
        card.BottomLeft(Width, height, left, y: foot.Y - Gap - height).Show(new TooltipBackground(Math.Clamp((foot.X - left) / Width, .15f, .85f)));
    }
}
