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

/// A word of advice over the card. It stays until it is tapped or followed; its link explains the ability that it speaks of.
public sealed class UpgradeSuggestionNotificationView : Component
{
    const float Width = 612, Height = 114, TextWidth = 322;

    [Inject] readonly IInfoTooltipUtils links = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IAbilitiesTooltipProvider abilityTooltips = null!;

    CharacterAbility? ability;
    Action? follow;

    public required Button card { get; init; }
    public required Label title { get; init; }
    public required Label description { get; init; }
    public required ActionButton suggestionButton { get; init; }

    public static UpgradeSuggestionNotificationView Build(IPlaced at)
    {
        var card = at.Card(isBetter: true).Solid().Center(Width, Height).Hidden().Pops();
        card.Icon("up", 66).Left(x: 14);
        return card.Object.Add(new UpgradeSuggestionNotificationView
        {
            card = card.Child("Advice").Add(new TouchArea()).Fill().Touchable(),
            title = card.Text("", Letters.Strong(27)).Aligned(Align.Start).AutoSize(16).TopLeft(TextWidth, 38, x: 90, y: 10),
            description = card.Text("", Letters.Body(21)).Rich().Wrapped().Aligned(Align.Start, Align.Start).AutoSize(14).TopLeft(TextWidth, 58, x: 90, y: 46),
            suggestionButton = card.ActionButton("", Palette.Blue, textSize: 26).Right(172, 76, x: -16),
        });
    }

    public void Init(HeroUpgradeGenericSuggestionModel suggestion, Action onFollow)
    {
        (title.Text, suggestionButton.Text, ability, follow) = (suggestion.Title, suggestion.ButtonText, suggestion.Ability, onFollow);
        description.Says(suggestion.Description).Rich();
        Object.SetActive(true);
    }

    protected override void OnCreate()
    {
        card.Clicked += () =>
        {
            if (ability is null || links.TryClickLink(Object, description) is not { } link) this.Hidden();
            else tooltips.ShowTooltipUsingPayload(abilityTooltips.GetAbilityTooltipPayload(ability, Object, shouldDisplayTooltipLevels: true, link.positionOffset));
        };
        suggestionButton.Clicked += () =>
        {
            this.Hidden();
            follow?.Invoke();
        };
    }
}
