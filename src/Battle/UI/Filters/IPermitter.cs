namespace Ironwake.UI.Filters;

/// <summary>Grants or withdraws a permission.</summary>
public interface IPermitter
{
    bool IsMatch { set; }
}
