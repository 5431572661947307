using Engine;
using Engine.Typography;
using Game.Altars;
using Game.Artifacts;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.PartySelection;
using Game.Players;
using Game.Screens;
using Game.Screens.Routing;
using Infrastructure.Chance;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Stages.AfterBattle;

/// Shown after a defeat: encouragement, and suggestions for upgrading heroes.
public sealed class DefeatPopup : Component
{
    const int MotivationLines = 8;

    public enum ImprovementAction { LevelUpHero = 1, RankUpHero = 2, EquipArtifact = 3 }

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly IUnlockConditionsManager unlocks = null!;
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly IArtifactAutoEquipManager autoEquip = null!;
    [Inject] readonly ReserveHeroFinder reserveHeroes = null!;
    IReadOnlyList<ICharacter> defeatedParty = [];

    public required Label motivationText { get; init; }
    public required DefeatImprovementItem[] defeatImprovementItems { get; init; }

    IPlayer Player => players.LocalPlayer!;
    bool CanLevelUp => unlocks.IsUnlocked(UnlockItemType.RankUpAltar) && Player.HasOfferingToLevelUp;

    /// The heroes of the defeated party that the player still owns.
    List<ICharacter> Party => [.. defeatedParty.Select(hero => Player.GetCharacterBySerialId(hero.SerialId)).OfType<ICharacter>()];

    /// Shows suggestions for improving the defeated party. There are none without a party, as while exploring, where heroes can't be upgraded.
    public void Init(IReadOnlyList<ICharacter> party, BattleInfo? battle)
    {
        defeatedParty = party;
        var motivation = $"Defeat.Motivation{1 + GameRandom.Next(MotivationLines)}".Translate();
        motivationText.Text = Advice(battle) is { } suggestion
            ? $"{(char.IsPunctuation(motivation[^1]) ? motivation : motivation.With('.'))}\n{suggestion}" : motivation;
        ShowHeroes();
    }

    protected override void OnCreate()
    {
        foreach (var item in defeatImprovementItems) item.actionButton.Clicked += () => OpenImprovement(item);
    }

    /// Updates the suggestions for improving the defeated party when the player returns to this popup, since he may have upgraded a hero.
    protected override void OnEnable()
    {
        if (Object.GetInParents<PresentableScreen>() is { } screen)
            ListenWhileOn(() => screen.OnGainedFocusEvent += ShowHeroes, () => screen.OnGainedFocusEvent -= ShowHeroes);
    }

    /// The advice after a defeat: mentions heroes who could have joined the party, in a land the altar at home, otherwise the
    /// enemies' remaining health. Null if neither applies.
    string? Advice(BattleInfo? battle)
    {
        if (battle is { isExploreContext: false } && reserveHeroes.Find(battle).Count is > 0 and var count)
            return "Defeat.FriendsAtHome".Translate(("count", count));
        return battle switch
        {
            // there are no suggestions with buttons while exploring
            { isExploreContext: true } when CanLevelUp => "Defeat.AltarAtHome".Translate(),
            { EnemyHealthLeft: > 0 and < 1 and var left } => "Defeat.HealthLeft".Translate(("percent", $"{MathF.Ceiling(left * 100)}".InPercent())),
            { EnemyHealthLeft: 1, result: BattleInfoResult.Defeat } => "Defeat.Unhurt".Translate(),
            _ => null,
        };
    }

    void ShowHeroes()
    {
        var party = Party;
        foreach (var item in defeatImprovementItems)
        {
            item.Object.SetActive(party.Count > 0 && (item.action != ImprovementAction.LevelUpHero || Player.AllCharacters.Any(IsAvailable)));
            if (item.Object.ActiveSelf) item.Show(HeroesFor(item.action), party[0]);
        }

        static bool IsAvailable(ICharacter hero) => hero.Status is CharacterWorldStatus.Party or CharacterWorldStatus.Resting;
    }

    void OpenImprovement(DefeatImprovementItem item)
    {
        if (HeroesFor(item.action) is not [var hero, ..] heroes) return;
        switch (item.action)
        {
            case ImprovementAction.LevelUpHero:
                router.Open(new AltarOpenSignal(AltarType.LevelUp, hero));
                break;
            case ImprovementAction.RankUpHero:
                cards.Show(hero, heroes);
                break;
            case ImprovementAction.EquipArtifact:
                var gain = autoEquip.Propose(hero).Pieces.First(piece => piece.characterSerialId != hero.SerialId);
                cards.Show(hero, heroes, initialState: new HeroCardOpenArtifactsDialogInitialState(gain.artifactType));
                break;
        }
    }

    /// The heroes for whom this type of upgrade is possible, ordered by benefit. Empty if there are none.
    List<ICharacter> HeroesFor(ImprovementAction action) => action switch
    {
        ImprovementAction.EquipArtifact =>
        [
            .. from hero in Party
               let outfit = autoEquip.Propose(hero)
               where outfit.PutOn > 0
               orderby outfit.Then.Power - outfit.Now.Power descending
               select hero,
        ],
        ImprovementAction.LevelUpHero when !CanLevelUp => [],
        ImprovementAction.LevelUpHero => [.. Party.Where(hero => hero.HasMoreLevels).OrderBy(hero => hero.Level)],
        _ => Party.FindAll(Player.CanRankUpCharacter) is [_, ..] fallen ? fallen : [.. Player.AllCharacters.Where(Player.CanRankUpCharacter)],
    };
}
