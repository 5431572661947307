using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Completion.LevelPrizes;
using Game.Home;
using Game.Identity;
using Game.Kit;
using Game.Players;
using Game.Rewards;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// Who the player is, and how far they have come.
public sealed class ProfileAccountTabView : Component
{
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IPlayerLevelRewardsListUIController levelRewards = null!;

    /// Stands above all tabs.
    public required SceneObject avatarCell { get; init; }
    public required Label playerName { get; init; }
    public required Label playerLevel { get; init; }
    public required Label playerPower { get; init; }
    public required Label heroes { get; init; }
    public required Label dragons { get; init; }
    public required ExperienceSlider experience { get; init; }
    public required Button playerLevelRewardsButton { get; init; }

    protected override void OnCreate() => playerLevelRewardsButton.Clicked += () => levelRewards.Show().Forget();

    protected override void OnEnable()
    {
        ListenWhileOn<PlayerChangedNameSignal>(Show);
        Show();
    }

    void Show()
    {
        if (players.LocalPlayer is not { } player) return;
        var progress = player.DisplayProgress;
        ShowAvatar(progress.Level);
        playerName.Says(string.IsNullOrEmpty(player.name) ? "profile.user".Translate() : player.name);
        playerLevel.Text = $"{progress.Level}/{progress.MaxLevel}";
        playerPower.Text = PowerCalculationHelper.CalcArmyStrength(player.AllCharacters, player.AllDragons).ToGameString();
        (heroes.Text, dragons.Text) = (player.AllCharacters.Count.ToGameString(), player.AllDragons.Count.ToGameString());
        experience.Init(progress);
    }

    void ShowAvatar(int level)
    {
        avatarCell.Clear().HeroShield(KingdomPlayerProfileView.Portrait).Fill();
        avatarCell.Tag($"{level}", Palette.Purple).BottomLeft(x: 0, y: 26).Object.Scale = new(1.9f);
    }
}
