using Game.LiveEvents;
using Game.LiveEvents.Points;
using Infrastructure.Enums;
using static Game.Missions.MissionType;

namespace Game.Missions;

public static class MissionTypeExtensions
{
    /// What that kind of event gives points for; null for other kinds, and where the event's text can't be read.
    public static ILiveEventRules? ToLiveEventRules(this MissionType type, LiveEvent liveEvent) => type switch
    {
        UpgradeArtitactEventAndPeriodic => liveEvent.GetRules<UpgradeArtifactLiveEventRules>(),
        SummonHeroesEvent => liveEvent.GetRules<SummonHeroesEvenRules>(),
        RecruitHeroesTournament => liveEvent.GetRules<RecruitHeroesTournamentRules>(),
        TrainHeroesEvent => liveEvent.GetRules<TrainHeroesLiveEventRules>(),
        UpgradeHeroesTournament => liveEvent.GetRules<UpgradeHeroesTournamentRules>(),
        ArenaTakedownTournament => liveEvent.GetRules<ArenaTakedownTournamentRules>(),
        TowersArenaTakedownTournament => liveEvent.GetRules<TowersArenaTakedownTournamentRules>(),
        AvalsVolcanoTournament or AslesPeakTournament or KaosClearanceTournament or ArtifactHuntEvent => liveEvent.GetRules<ArtifactsEventOrTournamentRules>(),
        AccessoriesHuntEvent or ValthoraxSlayerTournament or SkullrexSlayerTournament or AquarixSlayerTournament or EthereixSlayerTournament
            => liveEvent.GetRules<AccessoriesHuntLiveEventRules>(),
        DragonSummonTournament => liveEvent.GetRules<DragonSummonEventRules>(),
        BoarHuntersTournament => liveEvent.GetRules<BoarHuntersTournamentRules>(),
        ArtifactsAndSummonDeck => liveEvent.GetRules<ArtifactsAndSummonDeckEventRules>(),
        TrainAndSummonDeck => liveEvent.GetRules<TrainAndSummonDeckEventRules>(),
        SignInEvent => liveEvent.GetRules<SignInLiveEventRules>(),
        _ => null,
    };

    /// Stands in the names of offers and in reports, so it never changes.
    public static string ToLiveEventShortUniqueName(this MissionType type) => type switch
    {
        UpgradeArtitactEventAndPeriodic => "upgrade_artifacts_event",
        SummonHeroesEvent => "summon_event",
        RecruitHeroesTournament => "recruit_tournament",
        TrainHeroesEvent => "train_event",
        UpgradeHeroesTournament => "upgrade_heroes_tournament",
        ArenaTakedownTournament => "arena_takedown_tournament",
        AvalsVolcanoTournament => "aval_volcano_tournament",
        AslesPeakTournament => "asle_peak_tournament",
        KaosClearanceTournament => "kao_clearance_tournament",
        ArtifactHuntEvent => "artifact_hunt_event",
        AccessoriesHuntEvent => "dragon_slayer_event",
        ValthoraxSlayerTournament => "valthorax_crypt_tournament",
        SkullrexSlayerTournament => "skullrex_crypt_tournament",
        AquarixSlayerTournament => "aquarix_crypt_tournament",
        EthereixSlayerTournament => "ethereix_crypt_tournament",
        DragonSummonTournament => "dragon_summon_tournament",
        BoarHuntersTournament => "boar_hunters_tournament",
        ArtifactsAndSummonDeck => "legendary_king's_cards",
        TrainAndSummonDeck => "train_and_summon_deck",
        SignInEvent => "daily_login_event",
        TowersArenaTakedownTournament => "towers_arena_takedown_tournament",
        _ => SwitchCaseUtils.UnhandledEnumValue(type, Enum.GetName(type)?.Replace(' ', '-').ToLowerInvariant() ?? "unknown_mission_type"),
    };
}
