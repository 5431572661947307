using Game.Rewards;

namespace Game.Arena.Bots;

public sealed record TrophiesToBotDataConfig(IntRange TrophyCountRange, IntRange DaysPlayedRange, int PlayerLevel);

public sealed record TrophyRatioToScoreDeltas(FloatRange RatioRange, int WinScore, int LossScore);

/// Heroes that players of this day and later have without summoning them.
public sealed record BotGenerationHeroInjectionsConfig(int Day, IReadOnlyList<ProbableHeroInjection> Heroes);

/// The probability is the chance to stay out: at 0 the hero always joins.
public sealed record ProbableHeroInjection(int HeroId, float Probability);
