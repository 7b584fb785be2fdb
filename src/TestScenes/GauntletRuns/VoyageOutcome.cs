namespace Ironwake.Scenes.Test.GauntletRuns;

/// <summary>How far a scripted player has come.</summary>
/// <param name="Round">The one that was lost or stayed undecided, or the one after the last that was to be played.</param>
/// <param name="Log">For each round: W, L or =, its length, and the credits left.</param>
/// <param name="HasPaidFirstHand">Whether every card of the first hand was placed in the first round.</param>
internal sealed record VoyageOutcome(int Round, string Log, bool HasPaidFirstHand, string? Error);
