namespace Ironwake.Utils.Localisation;

public static class EnumKeyCreator
{
    /// <summary>The key of a value's name in <see cref="LocTableCache.CommonTable"/>, such as "Enums/Difficulty/Hard".</summary>
    public static string CreateKey<TEnum>(TEnum value) where TEnum : struct, Enum =>
        $"Enums/{typeof(TEnum).Name}/{value}";
}
