namespace Solver;

enum Outcome
{
    Lost,
    Won,
    /// <summary>Given up before all ways were tried.</summary>
    Unsure,
}
