/*
 * Decides for each upgrade button of the hero card whether it is hidden, which altar it opens and
 * whether it carries a notification. Null means hidden.
 */
using Game.Altars;
using Game.Characters;
using Game.Players;
using static Game.Wording.GameConsts.Characters;

namespace Game.Heroes.Card;

/// A button on the hero card that opens one of the altars, where heroes are upgraded.
public sealed record HeroCardUpgradeButtonConfig(AltarType AltarTypeToNavigate, bool IsNotificationVisible, bool IsInteractable = true)
{
    public string ButtonText => AltarTypeToNavigate.ButtonText();

    /// <summary>
    /// Below the displayed maximum level, the button leads to levelling up without a notification;
    /// at the maximum, it leads to ranking up.
    /// </summary>
    public static HeroCardUpgradeButtonConfig? Upgrade(IPlayer player, ICharacter hero)
        => hero is { IsPlayerAbsoluteMaxLevel: true, Rank: >= MAX_RANK } ? null
            : hero.DisplayLevel < hero.DisplayMaxLevel ? new(AltarType.LevelUp, IsNotificationVisible: false)
            : new(AltarType.RankUp, player.HasEnoughResourcesToRankUp(hero));

    /// <summary>
    /// If no ascension is left for now but rank or ascension level is still below its maximum, the
    /// button stays visible but disabled.
    /// </summary>
    public static HeroCardUpgradeButtonConfig? Ascend(IPlayer player, ICharacter hero)
        => !hero.BaseData.ShouldAllowAscension || hero is { Rank: >= MAX_RANK, AscensionLevel: >= MAX_ASCENSION_LEVEL } ? null
            : hero.HasMoreAscendLevels ? new(AltarType.Ascend, player.HasEnoughResourcesToAscend(hero))
            : new(AltarType.Ascend, IsNotificationVisible: false, IsInteractable: false);

    public static HeroCardUpgradeButtonConfig? Abilities(IPlayer player, ICharacter hero)
        => hero.CanUpgradeAnyAbility() ? new(AltarType.Abilities, player.HasEnoughResourcesToUpgradeAbility(hero)) : null;
}
