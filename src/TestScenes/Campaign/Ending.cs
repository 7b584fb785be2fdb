namespace Ironwake.Scenes.Test.Campaign;

/// <summary>The end of a battle, as the player's side sees it.</summary>
internal enum Ending
{
    Undecided,
    Won,
    Lost,
}
