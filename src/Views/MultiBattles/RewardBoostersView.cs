using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Players;
using Game.Rewards.Items;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.MultiBattles;

/// A menu with the reward boosters, which multiply the energy cost and the rewards of a battle. It is shown above its button. Boosters that the player
/// doesn't own are grey.
public sealed class RewardBoostersView : Component, IDismissibleOverlay
{
    const float Width = 560, RowHeight = 74, MessageHeight = 130;

    [Inject] readonly ILocalPlayerProvider players = null!;

    public event Action? OnBackgroundClicked;

    public required Button background { get; init; }
    public required IReadOnlyList<BoosterRow> rows { get; init; }

    /// Creates the menu in which the player selects a reward booster before a battle or, with isForSeries, before a series of repeated battles. `foot` is its
    /// distance from the lower edge of the screen.
    public static RewardBoostersView Build(SceneObject root, bool isForSeries, float foot)
    {
        root.Fill().Name = "Boosters";
        var background = root.Child("Outside").Add(new TouchArea()).FillWindow().Touchable();
        RewardsBoosterType[] boosters = [.. Enum.GetValues<RewardsBoosterType>().Skip(isForSeries ? 1 : 0)];
        var frame = root.Frame().BlockTouches().Bottom(Width, MessageHeight + boosters.Length * RowHeight + 56, x: 40, y: foot).Pops();
        frame.Text(isForSeries ? "PreBattle.RewardsBoostersTooltip.MessageMultiBattle" : "PreBattle.RewardsBoostersTooltip.Message", TextStyles.Body(24))
            .Wrapped().AutoSize(18).Top(Width - 80, MessageHeight - 20, y: 28);
        return root.Add(new RewardBoostersView
        {
            background = background,
            rows =
                [.. boosters.Select((booster, index) =>
                    Row(frame.Child($"{booster}").Top(Width - 76, RowHeight, y: MessageHeight + 22 + index * RowHeight), booster))],
        });

        BoosterRow Row(SceneObject row, RewardsBoosterType booster)
        {
            var choice = row.Child("Choice").Left(310, RowHeight - 8);
            var toggle = choice.CheckBox(isForSeries ? "PreBattle.MultiBattle.UseBoosters".Translate(("boostersType", booster.Title())) : booster.Title())
                .Fill();
            toggle.Object.Name = $"Use{booster.Title()}";
            var currency = booster == RewardsBoosterType.Booster5X ? TopPanelCurrency.RewardsBooster5X : TopPanelCurrency.RewardsBooster2X;
            return new(booster, toggle, choice.Add(new Group()), booster == RewardsBoosterType.None ? null : row.CurrencyBar(new(currency)).Right());
        }
    }

    public bool TryClose()
    {
        OnBackgroundClicked?.Invoke();
        return true;
    }

    public void Show(Func<RewardsBoosterType, bool> isChosen, Action<RewardsBoosterType, bool> choose)
    {
        background.Clicked += () => OnBackgroundClicked?.Invoke();
        foreach (var (booster, toggle, group, bar) in rows)
        {
            var isUsable = booster == RewardsBoosterType.None || players.LocalPlayer!.GetBoosterCount(booster) > 0;
            (group.Interactable, group.Alpha) = (isUsable, isUsable ? 1 : .45f);
            toggle.SetQuietly(isChosen(booster));
            toggle.Changed += isOn => choose(booster, isOn);
            bar?.OnPlusClicked += () => OnBackgroundClicked?.Invoke();
        }
    }

    public sealed record BoosterRow(RewardsBoosterType Booster, Toggle Toggle, Group Group, CurrencyBar? Bar);
}
