using Engine;
using Engine.Typography;
using Game.Altars;
using Game.Campaign;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Players;
using Game.Screens;
using Game.Screens.Routing;
using Game.Widgets.FloatingLabels;
using Game.Wording;
using Infrastructure.Chance;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Stages.AfterBattle;

/// After a lost battle: a word of courage, and cards that lead to the heroes who can be made stronger.
public sealed class DefeatPopup : Component
{
    const int MotivationLines = 8;

    public enum ImprovementAction { LevelUpHero = 1, RankUpHero = 2, EquipArtifact = 3 }

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly CharacterCards cards = null!;
    [Inject] readonly IUnlockConditionsManager unlocks = null!;
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    IReadOnlyList<ICharacter> defeatedParty = [];

    public required Label motivationText { get; init; }
    public required DefeatImprovementItem[] defeatImprovementItems { get; init; }

    IPlayer Player => players.LocalPlayer!;

    /// The party's own heroes, as far as the player still has them.
    List<ICharacter> Party => [.. defeatedParty.Select(hero => Player.GetCharacterBySerialId(hero.SerialId)).OfType<ICharacter>()];

    public void Init(IReadOnlyList<ICharacter> party)
    {
        defeatedParty = party;
        motivationText.Text = $"Defeat.Motivation{1 + GameRandom.Next(MotivationLines)}".Translate();
        ShowHeroes();
    }

    protected override void OnCreate()
    {
        foreach (var item in defeatImprovementItems)
        {
            item.actionButton.Clicked += () => Lead(item);
            item.actionButton.DisabledClicked += () =>
                labels.PopQuickLabel(item.actionButton, unlocks.LockedFeatureTooltipText(UnlockItemType.RankUpAltar) ?? "", playSound: true);
        }
    }

    /// Who comes back from there has made somebody stronger.
    protected override void OnEnable()
    {
        if (Object.GetInParents<PresentableScreen>() is { } screen) ListenWhileOn(() => screen.OnGainedFocusEvent += ShowHeroes, () => screen.OnGainedFocusEvent -= ShowHeroes);
    }

    /// What needs the altar is grey while that is closed, and tells what opens it.
    void ShowHeroes()
    {
        var isAltarOpen = unlocks.IsUnlocked(UnlockItemType.RankUpAltar);
        foreach (var item in defeatImprovementItems)
        {
            var heroes = HeroesFor(item.action);
            item.Object.SetActive(heroes.Count > 0);
            item.actionButton.Interactable = isAltarOpen || item.action == ImprovementAction.EquipArtifact;
            if (heroes.Count > 0) item.ShowHero(heroes[0]);
        }
    }

    /// Who can't rise in rank yet learns at the altar what is missing.
    void Lead(DefeatImprovementItem item)
    {
        if (HeroesFor(item.action) is not [var hero, ..] heroes) return;
        if (item.action == ImprovementAction.EquipArtifact)
        {
            cards.Show(hero, heroes, initialState: new HeroCardOpenArtifactsDialogInitialState());
            return;
        }
        AltarOpenSignal? altar = item.action switch
        {
            ImprovementAction.LevelUpHero => new(AltarType.LevelUp, hero),
            _ when !Player.CanRankUpCharacter(hero) => new(AltarType.RankUp, hero),
            _ => null,
        };
        if (altar is { } way && router.Leads(way)) router.Open(way);
        else cards.Show(hero, heroes);
    }

    /// Who would gain most comes first. Nobody: there is no such way now.
    List<ICharacter> HeroesFor(ImprovementAction action) => action switch
    {
        ImprovementAction.LevelUpHero => [.. Party.Where(hero => hero.HasMoreLevels).OrderBy(hero => hero.Level)],
        ImprovementAction.RankUpHero => ReadyForRank(Party) ?? ReadyForRank(Player.AllCharacters)
            ?? [.. Party.Where(hero => hero.Rank < GameConsts.Characters.MAX_RANK).OrderByDescending(hero => hero.Level).ThenByDescending(hero => hero.Power)],
        _ => Player.data.artifacts.Count > 0 ? Party : [],
    };

    List<ICharacter>? ReadyForRank(IEnumerable<ICharacter> heroes) => heroes.Where(Player.CanRankUpCharacter).ToList() is [_, ..] ready ? ready : null;
}
