using Game.Rewards;

namespace Game.Arena.Bots;

public sealed record TrophiesToBotDataConfig(IntRange TrophyCountRange, IntRange DaysPlayedRange, int PlayerLevel);

public sealed record TrophyRatioToScoreDeltas(FloatRange RatioRange, int WinScore, int LossScore);

/// Heroes that an arena bot can own without having summoned them, if it has played for at least this number of days.
public sealed record BotGenerationHeroInjectionsConfig(int Day, IReadOnlyList<ProbableHeroInjection> Heroes);

/// A hero that may be added to a bot's army. The probability is that of leaving him out: at 0 he is always added.
public sealed record ProbableHeroInjection(int HeroId, float Probability);
