using Game.Rewards;

namespace Game.Arena.Bots;

public sealed record TrophiesToBotDataConfig(IntRange TrophyCountRange, IntRange DaysPlayedRange, int PlayerLevel);

public sealed record TrophyRatioToScoreDeltas(FloatRange RatioRange, int WinScore, int LossScore);

/// Heroes that bots have from this day on without summoning them.
public sealed record BotGenerationHeroInjectionsConfig(int Day, IReadOnlyList<ProbableHeroInjection> Heroes);

/// A hero that may be added to a bot's army. The probability is that of leaving him out: at 0 he is always added.
public sealed record ProbableHeroInjection(int HeroId, float Probability);
