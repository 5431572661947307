/*
 * A table with one value per episode type, with PerEnumData's behaviour unchanged.
 */
using Game.Campaign;
using Game.StaticData.Tables;

namespace Game.Spare;

public sealed class PerEpisodeTypeData<T> : PerEnumData<EpisodeType, T>;
