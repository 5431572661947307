/*
 * Init chooses the icon and stores the status, and a click on the button shows that status in a
 * tooltip. Until a status is stored, or if it is null, a click does nothing.
 */
using Engine;
using Game.Arena;
using Game.Characters.Statuses;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Wording.Abilities;
using Infrastructure.Wiring;

namespace Game.Widgets.Toggles;

/// A button for the bonus that certain heroes have in the current arena season. A click explains it.
public sealed class SeasonalBuffButtonView : Component
{
    /// <summary>
    /// Indexed by the number of the SeasonalArenaStatusType, 0 for "banner" and 1 for "bonus", so
    /// the order here must match the enum.
    /// </summary>
    static readonly string[] spritePerStatusType = ["banner", "bonus"];
    [Inject] readonly IInfoTooltipManager infoTooltipManager = null!;
    CharacterStatusBaseData? statusData;

    public required ActionButton button { get; init; }

    public void Init(SeasonalArenaStatusType statusType, CharacterStatusBaseData? statusData)
    {
        button.SetIcon(spritePerStatusType.TryGetAtIndex((int)statusType));
        this.statusData = statusData;
    }

    protected override void OnCreate() => button.Clicked += Explain;

    void Explain()
    {
        if (statusData is not null)
            infoTooltipManager.ShowTooltipUsingPayload(new(Object, new() { Title = statusData.LocalizedName, Description = statusData.CreateDescription() }));
    }
}
