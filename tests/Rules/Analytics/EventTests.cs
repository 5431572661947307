/*
 * Pins the exact text of the game's analytics events. Each test calls report methods on a
 * HeardAnalytics, which records events and user properties as text in the order they are told, and
 * compares both with the expected strings. Most cases are rows of one table that a single theory
 * runs; the altar and sign-in tests stand apart because they need real characters or several
 * calls. A changed key, order or number format therefore fails here.
 */
using Game.Ads;
using Game.Altars;
using Game.Analytics;
using Game.AppRating;
using Game.Arena;
using Game.Battles;
using Game.Battles.Costs;
using Game.Campaign;
using Game.Campaign.Prizes;
using Game.Characters;
using Game.Cloud;
using Game.CloudSaves.Linking;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Explore;
using Game.GuildBosses;
using Game.Guilds;
using Game.HexIsland;
using Game.LiveEvents;
using Game.Missions;
using Game.Offers;
using Game.Passes;
using Game.Pillars;
using Game.Players;
using Game.Players.Energy;
using Game.Profiles;
using Game.Rewards.Items;
using Game.Shell;
using Game.Shell.Start;
using Game.Spare;
using Game.Tutorials;
using Game.Workshops;
using Infrastructure.Device;
using Tests.Players;
using Xunit;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Tests.Analytics;

/// Stored events are evaluated by their names and keys, so these, their order and their odd spellings never change.
public sealed class EventTests
{
    /// <summary>
    /// Shared by the forge and building rows, which tell the same amounts in different orders and
    /// under different keys: GoldCost, IronCost, WoodCost in one, WoodUsed, IronUsed, GoldUsed in
    /// the other. The four values differ, so a mix-up shows.
    /// </summary>
    static readonly EmpireStructureCosts costs = new(GoldCost: 500, WoodCost: 30, IronCost: 20, SecondsCost: 3600);

    /// <summary>
    /// Expected events, expected properties and the call that tells them. Names often differ from
    /// the code: EnergyType.Train is told as Dummies. Tutorial step 0 is told as 1, and
    /// "Forest(Clone)" loses its suffix. Medals are told as bronze, silver, gold whatever the order
    /// of the dictionary, with 0 for a missing kind. Raising the army cap from 100 to 110 tells the
    /// expansion of 10 as well as the new cap. Ad revenue of 1.5 in "usd" gives 1,500,000
    /// micro-dollars, but the same amount in "EUR" gives 0 for both prices.
    /// </summary>
    public static TheoryData<string, string, Action<IAnalyticsManager>> Told => new()
    {
        { "EnergySpent EnergyType=Dummies Amount=1 AmountRemained=4 GameSource=Job", "", told => told.ReportEnergySpent(EnergyType.Train, 1, 4, "Job") },
        { "EnergyGained GameSource=Shop SourceDetails=Shop EnergyType=GuildKey Amount=2", "CurrGuildEnergy=3", told => told.ReportEnergyGained(2, EnergyType.Guild, "Shop", 3, null) },
        { "EnergySpent EnergyType=Invalid Amount=1 AmountRemained=2 GameSource=VazovidiStage", "", told => told.ReportVazovidiCurrencySpent(BattleCurrencyType.Energy, 1, 2, "VazovidiStage") },
        { "QuestCompleted Context=Weekly Type=Complete All Weekly Quests Scope=All", "", told => told.ReportQuestCompleteAll(SideQuestType.WeeklyTemplate) },
        { "AskToRateResponse", "", told => told.ReportRatingResult(null) },
        { "CollectBlitzVictory Episode=Episode 07 Difficulty=Brutal", "", told => told.ReportBlitzSliderEndGoalCollected(7, SagaDifficulty.Brutal) },
        { "GuildBossBattleWon Category=WeeklyGuildBoss Type=WarRider Difficulty=Hard Damage=7 DidDefeatBoss=False DidRetreat=True IsDelayed=True", "",
            told => told.ReportGuildBossStageEndedDelayed(new()
            {
                category = GuildBossCategory.WeeklyGuildBoss, bossType = GuildBossType.WarRider, difficulty = GuildBossDifficulty.Hard, damage = 7, battleResult = BattleInfoResult.Retreat,
            }, didKill: false) },
        { "TutorialStepCompleted TutorialId=1 TutorialName=FirstStage Step=1 IsLastStep=False Skipped=False", "", told => told.ReportTutorialStepComplete(TutorialType.FirstStage, 0, false, false) },
        { "FeatureUnlocked FeatureType=Brutal Difficulty FeatureName=Brutal Difficulty Brutal Difficulty", "", told => told.ReportFeatureUnlocked(UnlockItemType.SagaDifficulty3, "") },
        { "", "", told => told.ReportFeatureUnlocked(UnlockItemType.Guilds, "Hall") },
        { "PillarUpgrade Class=Force Stat=ATK Level=3 BronzeMedalsUsed=5 SilverMedalsUsed=1 GoldMedalsUsed=0", "",
            told => told.ReportPillarsSlotUpgrade("Force", "ATK", 3, new Dictionary<PillarsCurrencyType, int> { [PillarsCurrencyType.Silver] = 1, [PillarsCurrencyType.Bronze] = 5 }) },
        { "ExpandArmySizeCap CapExpansion=10 Currency=Gold Cost=5000 NewCap=110", "CurrArmySizeCap=110 PlayerArmySizeCap=110", told => told.ReportArmyCapIncrease(100, 110, isDiamonds: false, 5000) },
        { "ExploreStart ZoneName=Forest", "", told => told.ReportExploreStart("Forest(Clone)") },
        { "PlayerPrestigeLevelUp Prestige=2 Level=15", "CurrPrestigeLevel=15", told => told.ReportPlayerPrestigeLevelUp(2, 15) },
        { "PrestigeStarted Prestige=1 LifetimeXp=9000000000", "CurrPrestige=1", told => told.ReportPrestigeStarted(1, 9_000_000_000) },
        { "ArenaTierUp FromTier=Silver4 ToTier=Gold1", "", told => told.ReportTierChange(TierType.Silver4, TierType.Gold1, isPromotion: true) },
        { "CreateGuild Type=Private MinPower=5 RegionId=UN", "", told => told.ReportCreateGuild(GuildJoinType.InviteOnly, 5, "") },
        { "LeaveGuild GuildId=wolves", "CurrGuild=", told => told.ReportLeaveGuild("wolves") },
        { "OfferOnScreen OfferId=a OfferGroup=g", "", told => told.ReportOfferOnScreen("a", "", "g", null) },
        { "EliteForgePassActivated Season=3 CurrTier=1 GameSource=Shop DaysSinceStart=2 DaysBeforeEnd=9", "", told => told.ReportPassActivated(PassType.ForgePass, isElite: true, 3, 1, "Shop", 2, 9) },
        { "EventPointsEarned EventId=e EventType=Summon Points=1 AccumulatedPoints=2 HoursLeft=3 Type=Tournament GroupId=Unknown IsGuildEvent=False", "",
            told => told.ReportLiveEventPointsEarned("e", MissionType.SummonHeroesEvent, 1, 2, 3, SideQuestType.Tournament, null, "", 5) },
        { "ForgeStart ForgeLevel=2 GoldCost=500 IronCost=20 WoodCost=30 SecondsCost=3600 IsImmediateDiamondSkip=False", "", told => told.ReportForgeStart(2, costs, isInstant: false) },
        { "BuildingUpgradeStarted Building=Forge Level=2 WoodUsed=30 IronUsed=20 GoldUsed=500 SecondsCost=3600 IsInstantBuild=True", "",
            told => told.ReportBuildingUpgradeStarted(EmpireStructureType.Forge, 2, costs, isInstantBuild: true) },
        { "SessionStart FirebaseState=Ready", "", told => told.ReportSessionStart(FirebaseStates.Ready, null) },
        { "SaveDataPathWriteTest Result=FailedException Payload=no room", "", told => told.ReportSaveDataPathWriteTest("FailedException", -1, "no room") },
        { "ClientLoginResponse Success=True FirebaseState=Ready", "", told => told.ReportClientLoginResponse(true, "", FirebaseStates.Ready) },
        { "AdStart GameSource=freeenergy ad_type=rewarded_video ElapsedMs=5 LowMemoryDevice=False MemoryReleaseCompleted=False MemoryReleaseMs=-1 Network=Stage", "",
            told => told.ReportAdStarted("freeenergy", 5, false, false, -1, new("Stage", "", null)) },
        { "AdRevenue GameSource=p MicroUSD=1500000 PriceUSD=1.5 ElapsedMs=5 Network=n RevenuePrecision=", "", told => told.ReportAdRevenue(new(new("p", "u", 1.5, "usd", "", "n")), 5) },
        { "AdRevenue GameSource=p MicroUSD=0 PriceUSD=0 ElapsedMs=5 Network=n RevenuePrecision=exact", "", told => told.ReportAdRevenue(new(new("p", "u", 1.5, "EUR", "exact", "n")), 5) },
    };

    /// <summary>
    /// Missing values have no common rule, so the rows pin each case. A rating without a result and
    /// a login without an error leave the key out, an empty region becomes UN, a null group becomes
    /// Unknown, and energy without details repeats its source. Leaving a guild sets its property to
    /// an empty text.
    /// </summary>
    [Theory, MemberData(nameof(Told))]
    public void Each_event_keeps_its_form(string events, string properties, Action<IAnalyticsManager> tell)
    {
        var heard = new HeardAnalytics();
        tell(heard);
        // Several events would be joined by a bar, so an unexpected second one fails too. An empty
        // string expects none at all, as for unlocking Guilds.
        Assert.Equal((events, properties), (string.Join('|', heard.Events), string.Join(' ', heard.Properties)));
    }

    /// <summary>
    /// Only the reports are called, no altar is used, so the hero keeps rank 1 in all of them. The
    /// serial IDs are given by the household and are therefore read from the characters, while base
    /// IDs and names are fixed.
    /// </summary>
    [Fact]
    public void A_hero_s_way_through_the_altar_is_told_with_all_that_he_has_cost()
    {
        using var home = new Household();
        var (hero, other) = (home.Recruit(Household.ANSA), home.Recruit(Household.BRAM));
        var heard = new HeardAnalytics();
        // The first argument is the hero who gains and the second the one given up, but the event
        // tells them the other way round: HeroId is the sacrificed one and TargetHeroId the other.
        heard.ReportCharacterSacrifice(hero, other, "RankUp");
        // With an empty list of sacrifices all five rarities are still told, each with 0, so the
        // event has the same keys every time.
        heard.ReportCharacterRankup(hero, [], heroSoulsUsed: 2, didUseMegaHeroSoul: false);
        // No scroll means that the upgrade was paid with another hero, which is told as
        // DuplicateHero.
        heard.ReportCharacterAbilityUpgraded(hero, 100, scrollRarityUsed: null);
        Assert.Equal(
        [
            $"Sacrifice HeroId=31 HeroName=Hero 31 HeroUID={other.SerialId} TargetHeroId=18 TargetHeroName=Hero 18 TargetHeroUID={hero.SerialId} GameSource=RankUp",
            $"RankUp HeroId=18 HeroUID={hero.SerialId} HeroName=Hero 18 Rank=1 HeroSoulsUsed=2 UsedMegaHeroSoul=False "
                + "CommonHeroesSacrificed=0 UncommonHeroesSacrificed=0 RareHeroesSacrificed=0 EpicHeroesSacrificed=0 LegendaryHeroesSacrificed=0",
            $"UpgradeSkill HeroId=18 HeroUID={hero.SerialId} HeroName=Hero 18 Rank=1 GoldSpent=100 ItemUsed=DuplicateHero",
        ], heard.Events);
    }

    /// <summary>
    /// The same state is told twice. The event appears only for the first call, which is a change,
    /// but the user property is set both times.
    /// </summary>
    [Fact]
    public void A_sign_in_is_told_when_it_changes()
    {
        // Fresh settings for this test alone. A sign-in remembered from elsewhere could make the
        // first call look like no change, and the event would be missing. Disposal restores the
        // previous settings.
        using var settings = DeviceSettings.Replace(new());
        var heard = new HeardAnalytics();
        for (var i = 0; i < 2; i++) heard.UpdatePlayerSocialSignIn(true);
        Assert.Equal(["PlayerSocialSignInChanged NewValue=True"], heard.Events);
        Assert.Equal(["PlayerSocialSignIn=True", "PlayerSocialSignIn=True"], heard.Properties);
    }
}
