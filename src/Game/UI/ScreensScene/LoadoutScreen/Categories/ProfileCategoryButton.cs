namespace Ironwake.UI.ScreensScene.LoadoutScreen.Categories;

/// <summary>The tab of the profile, which is never off.</summary>
public sealed class ProfileCategoryButton : CategoryButton
{
    protected override ItemFamily Family => ItemFamily.Profile;
}
