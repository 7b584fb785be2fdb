namespace Ironwake.Engine.Interface;

/// <summary>
/// Looks up a text whenever it begins to run or the language changes, shows it in the label on the same object, and
/// tells whoever else wants it.
/// </summary>
public sealed class LocalisedText : SceneComponent
{
    private string _table = "";
    private string _key = "";

    /// <summary>Raised with the text after each look-up.</summary>
    public event Action<string>? Updated;

    public string Table
    {
        get => _table;
        set
        {
            _table = value;
            Refresh();
        }
    }

    public string Key
    {
        get => _key;
        set
        {
            _key = value;
            Refresh();
        }
    }

    /// <summary>Looks the text up again. A text that is missing shows its key.</summary>
    public void Refresh()
    {
        if (!IsRunning || _key.Length == 0)
            return;

        string? text = GameHost.Current.Texts.FindTable(_table)?.Find(_key);
        if (text is null)
            Log.Warning($"{SceneObject.Path}: the table \"{_table}\" has no text \"{_key}\".");
        text ??= _key;
        if (GetComponent<Label>() is { } label)
            label.Text = text;
        Updated?.Invoke(text);
    }

    protected internal override void OnEnabled()
    {
        GameHost.Current.Texts.LocaleChanged += Refresh;
        Refresh();
    }

    protected internal override void OnDisabled() => GameHost.Current.Texts.LocaleChanged -= Refresh;
}
