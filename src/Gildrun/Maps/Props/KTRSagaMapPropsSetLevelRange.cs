namespace Gildrun.Maps;

/// <summary>The props from a level on, for pieces with the free places on the left and on the right. Levels count from 0 here.</summary>
public sealed record KTRSagaMapPropsSetLevelRange(int startLevelIndex, KTRSagaMapPropsSet? leftPropsSet, KTRSagaMapPropsSet? rightPropsSet);
