using System.Text.Json;

namespace Ironwake.Content;

/// <summary>For rows that check themselves when they have been read. <see cref="ContentRows"/> adds the file's name.</summary>
public static class RowFaults
{
    /// <summary>Refuses a value that can't work.</summary>
    /// <param name="field">As the file spells it.</param>
    /// <param name="rule">Goes on from the field's name: "must be above 0".</param>
    public static void Require(bool isSound, string field, string rule)
    {
        if (!isSound)
            throw new JsonException($"\"{field}\" {rule}.");
    }

    public static void RequirePositive(float value, string field) => Require(value > 0, field, "must be above 0");

    public static void RequireAny<T>(IReadOnlyCollection<T> list, string field) => Require(list.Count > 0, field, "must name at least one");
}
