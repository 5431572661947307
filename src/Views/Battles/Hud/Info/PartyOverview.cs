using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Battles.Board;
using Game.Battles.Flow;
using Game.Characters;
using Game.Kit;
using Game.StaticData.Colors;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Info;

/// The portraits and the health of the player's heroes in battle, visible while no details of a character or tile are shown. A click on a portrait selects
/// the hero.
public sealed class PartyOverview : Component, IUpdate
{
    [Inject] readonly BattleEngineUtils battle = null!;
    [Inject] readonly BattleMapVisuals board = null!;
    [Inject] readonly IColorsLibrary colorsLibrary = null!;

    public sealed record Seat(Button Button, SpriteGraphic Portrait, ProgressBar HealthBar, SceneObject Skull, SceneObject Hand);

    public event Action<ICharacter>? OnHeroClicked;

    public required Seat[] Seats { get; init; }

    /// Asks the player to choose a hero. While it is active, a hand points at the first hero who can reach an enemy, or else who can still act.
    public required SceneObject Hint { get; init; }

    ICharacter? suggested;

    List<ICharacter> Party => battle.BattleInfo.localPlayerStartingArmy;

    public void Update()
    {
        if (!Hint.IsActive) suggested = null;
        else if (suggested is null || !CanAct(suggested))
            suggested = Party.Find(hero => CanAct(hero) && battle.Planner.HasEnemyInReach(hero)) ?? Party.Find(CanAct);
        for (var i = 0; i < Math.Min(Party.Count, Seats.Length); i++)
        {
            var (hero, seat) = (Party[i], Seats[i]);
            seat.Portrait.Material = CanAct(hero) ? null : Material.Greyscale;
            seat.HealthBar.Part = hero.HealthPercentage;
            seat.Button.Interactable = hero.IsAlive;
            seat.Skull.SetActive(!hero.IsAlive);
            seat.Hand.SetActive(hero == suggested);
        }
    }

    protected override void OnCreate()
    {
        foreach (var (seat, hero) in Seats.Zip(Party))
        {
            seat.Portrait.Show(BattleCharacterInfoPanelBase.PortraitOf(hero, isEnemy: false, colorsLibrary));
            seat.Button.Clicked += () => OnHeroClicked?.Invoke(hero);
            seat.Button.Object.SetActive(true);
        }
    }

    protected override void OnEnable() => Update();

    bool CanAct(ICharacter hero) => hero.IsAlive && board.DrawnCharacters.GetValueOrDefault(hero) is not { IsGrey: true };
}
