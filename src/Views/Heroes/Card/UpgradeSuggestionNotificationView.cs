/*
 * Builds a hidden card with a title, a rich-text description and an action button, and fills it on
 * demand. Build creates the elements, OnCreate attaches the click handlers, and each Init call
 * replaces the texts, the ability and the follow-up action before it shows the card. The handlers
 * read these fields at the time of the click, so one instance can show several suggestions in
 * turn.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Characters.Abilities;
using Game.Kit;
using Game.Screens.Tooltips;
using Infrastructure.Wiring;

namespace Game.Heroes.Card;

/// A hint in a hero's details that suggests an upgrade. Disappears when it is clicked, or when its button leads the player to the upgrade. The link in its
/// text explains the mentioned ability.
public sealed class UpgradeSuggestionNotificationView : Component
{
    public const float Room = 66;
    const float Width = 556, Height = 98, TextWidth = 290;

    [Inject] readonly IInfoTooltipUtils tooltipUtils = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IAbilitiesTooltipProvider abilityTooltips = null!;

    CharacterAbility? ability;
    Action? follow;

    public required Button card { get; init; }
    public required Label title { get; init; }
    public required Label description { get; init; }
    public required ActionButton suggestionButton { get; init; }

    public static UpgradeSuggestionNotificationView Build(ISceneElement parent)
    {
        var card = parent.Card(isBetter: true).BlockTouches().Center(Width, Height).Hidden().Pops();
        card.Icon("up", 58).Left(x: 12);
        return card.Object.Add(new UpgradeSuggestionNotificationView
        {
            card = card.Child("Advice").Add(new TouchArea()).Fill().Touchable(),
            title = card.Text("", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(16).TopLeft(TextWidth, 34, x: 80, y: 6),
            description = card.Text("", TextStyles.Body(21)).Rich().Wrapped().Aligned(Align.Start, Align.Start).AutoSize(14)
                .TopLeft(TextWidth, 50, x: 80, y: 38),
            suggestionButton = card.ActionButton("", Palette.Blue, textSize: 26).Right(162, 70, x: -14),
        });
    }

    public void Init(HeroUpgradeGenericSuggestionModel suggestion, Action onFollow)
    {
        title.Text = suggestion.Title;
        suggestionButton.Text = suggestion.ButtonText;
        ability = suggestion.Ability;
        follow = onFollow;
        description.Says(suggestion.Description).Rich();
        Object.SetActive(true);
    }

    protected override void OnCreate()
    {
        card.Clicked += () =>
        {
            // A click opens the tooltip only if an ability is set and the click hits a link in the
            // description; any other click on the card dismisses it. Without an ability the link
            // isn't even tested, since || stops at the first true operand.
            if (ability is null || tooltipUtils.TryClickLink(Object, description) is not { } link) this.Hidden();
            else tooltips.ShowTooltipUsingPayload(
                abilityTooltips.GetAbilityTooltipPayload(ability, Object, shouldDisplayTooltipLevels: true, link.positionOffset));
        };
        suggestionButton.Clicked += () =>
        {
            // Hidden before the action runs, so that an action which calls Init again leaves the
            // new suggestion visible.
            this.Hidden();
            follow?.Invoke();
        };
    }
}
