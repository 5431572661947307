using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Screens.Tooltips;
using Infrastructure.Wiring;

namespace Game.Dungeons.Levels;

/// A stage in a list: its enemy, its rewards and a battle button. The torch is lit if the stage is unlocked.
public sealed class StageLadderRowView : Component
{
    public const float Width = 672, Height = 196;
    const float Middle = 196, Side = 182;

    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly CharacterCardOpener cards = null!;

    public static TemplateInstantiator<StageLadderRowView> Template { get; } = new(root => root.Top(Width, Height).Add(new StageLadderRowView()));

    /// Shows a stage. showLoot adds its rewards between enemy and button. whenLocked replaces the explanation that a click on a locked stage shows.
    public void Init(IStageLadderRow row, Action enter, Action<SceneObject>? showLoot = null, bool flaresUp = false, Action? whenLocked = null)
    {
        var landing = Object.Clear().DarkPanel().Fill();
        landing.Object.Name = row.Title;
        if (!row.IsLocked) ShowTorch(landing, flaresUp);
        ShowEnemy(landing, row);
        landing.Text(row.Title, TextStyles.Title(33)).Aligned(Align.Start).AutoSize(22).TopLeft(280, 44, x: Middle, y: 10);
        if (row.ArtifactRewardsDisplayText is not null) ShowGear(landing, row);
        showLoot?.Invoke(landing.Child("Loot").BottomLeft(290, 90, x: Middle, y: 12));
        if (!row.IsCompleted && row.FirstTimeOnlyRewards.Count > 0) ShowFirstPrize(landing, row);
        if (row.IsLocked) ShowLock(landing, row, whenLocked);
        else ShowWay(landing, row, enter);
    }

    static void ShowTorch(SpriteGraphic landing, bool flaresUp)
    {
        var place = landing.Child("Torch").Left(44, Height);
        place.Paint(new Glow(Palette.Yellow, .45f)).Center(190, 190, y: 14);
        var torch = place.Prop("torch", zoom: .62f).Move(y: 88);
        if (flaresUp) torch.Pops();
    }

    void ShowEnemy(SpriteGraphic landing, IStageLadderRow row)
    {
        var enemy = landing.HeroCell(row.MainEnemy, width: 126).Left(x: 52);
        enemy.IsAway = row.IsLocked;
        enemy.Button.Clicked += () => cards.Show(row.MainEnemy, [row.MainEnemy], CardViewMode.PreBattlePreview);
    }

    void ShowGear(SpriteGraphic landing, IStageLadderRow row)
    {
        Amount("star", row.ArtifactRewardsDisplayText!, x: 0, () => row.ArtifactSetTooltip
            ?? ArtifactTooltips.CreateTooltipPossibleSets(row.ArtifactRewardsDisplayText!, row.PossibleArtifactSets, row.IsForAccessories));
        if (row.ArtifactSubModifiersDisplayText is { Length: > 0 } hammers) Amount("hammers", hammers, x: 140, ArtifactTooltips.ForHammers);

        void Amount(string icon, string text, float x, Func<InfoTooltipProperties> explain)
        {
            var chip = landing.Chip(icon, text).TopLeft(x: Middle + x, y: row.IsForAccessories ? 54 : 92);
            chip.Clickable().Clicked += () => tooltips.ShowTooltipUsingPayload(new(chip.Object, explain()));
        }
    }

    /// Shows that a stage is locked. A click anywhere on its row explains why.
    void ShowLock(SpriteGraphic landing, IStageLadderRow row, Action? whenTapped)
    {
        var sign = landing.Icon("lock", 62).BottomRight(x: -76, y: 18);
        landing.Clickable().Clicked += whenTapped ?? (() => tooltips.ShowTooltipUsingPayload(new(sign.Object, new() { Description = row.LockedTooltipText })));
    }

    static void ShowFirstPrize(SpriteGraphic landing, IStageLadderRow row)
    {
        landing.Text("General.FirstTime", TextStyles.Bright(18)).AutoSize(13).TopRight(Side, 24, x: -16, y: 8);
        landing.SimpleRewards().TopRight(Side, 84, x: -16, y: 30).LoadRewards(row.FirstTimeOnlyRewards);
    }

    /// Shows the battle button. It is yellow if the stage isn't completed yet.
    static void ShowWay(SpriteGraphic landing, IStageLadderRow row, Action enter)
    {
        if (row.IsCompleted)
            landing.Text(row.StateStatusText, TextStyles.Bright(21) with { Color = Palette.Yellow }).AutoSize(15).TopRight(Side, 30, x: -16, y: 20);
        if (!row.IsPlayable) landing.Icon("tick", 70).BottomRight(x: -72, y: 22);
        else landing.ActionButton("General.Battle", row.IsCompleted ? Palette.Blue : Palette.Yellow, textSize: 27, row.PriceIcon, row.PriceText)
            .AsDefault(!row.IsCompleted).BottomRight(Side, 72, x: -16, y: 14).Clicked += enter;
    }
}
