namespace Ironwake.Data.Models;

/// <summary>
/// Something in the saved game that mends itself after loading. Reading runs no constructor with parameters: what the
/// file of such a class lacks is missing, zero or false until then.
/// </summary>
public interface ISavedModel
{
    /// <summary>Called once everything in the file is read.</summary>
    void OnLoaded();
}
