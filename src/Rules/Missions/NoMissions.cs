/*
 * Adds no members, so the interfaces' own default implementations answer the calls.
 */
namespace Game.Missions;

public sealed class NoMissions : IPlayerSideQuestManager, ICountLevelUpClassOrFactionHeroesInBattlesNotifier;
