/*
 * Checks how assets are loaded, shared and let go, from the reference counter up to the components
 * that show pictures. The first tests use a counter of their own, which writes what it destroys
 * into a list, while the others go through the shared loaders and judge by object identity. An
 * asset without holders stays for a short while before it goes, so the tests run the stage for
 * half a second wherever the release matters. Loading again then gives a new object if the old one
 * was let go.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Tests.Services;

public sealed class AssetTests : IDisposable
{
    readonly GameStage stage = new();
    readonly List<object> destroyed = [];
    readonly KTRAssetReferenceCounter counter;
    int loads;

    public AssetTests() => counter = new(destroyed.Add);

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The number grows with each real load, so "a1" and "a2" tell a shared asset from one loaded
    /// again.
    /// </summary>
    KTRAsset<string> Load(string key = "a") => counter.Load<string>(key, () => key + ++loads)!;

    [Fact]
    public void What_is_let_go_and_taken_again_at_once_is_not_loaded_twice()
    {
        var first = Load();
        var second = Load();
        first.Unload();
        // A second release of the same handle must not count, or the hold of `second` would be
        // lost.
        first.Unload();
        stage.RunFor(0.5f);
        Assert.Empty(destroyed);

        second.Unload();
        // Taken again before any time passes, which must save the asset from the release that was
        // due.
        var third = Load();
        stage.RunFor(0.5f);
        Assert.Equal(("a1", 1), (third.asset, loads));

        third.Unload();
        // A frame of a hundredth of a second is too short for the asset to go.
        stage.RunFrame(0.01f);
        Assert.Empty(destroyed);
        stage.RunFor(0.5f);
        Assert.Equal(["a1"], destroyed);
        Assert.Equal("a2", Load().asset);
    }

    [Fact]
    public void What_is_let_go_within_a_frame_goes_too()
    {
        var held = Load();
        // The clock moves on without a frame, so the release falls between two frames and must
        // still be noticed.
        stage.Host.Advance(0.005);
        held.Unload();
        stage.RunFrame(0.045f);
        stage.RunFor(0.5f);
        Assert.Equal(["a1"], destroyed);
    }

    [Fact]
    public void What_is_there_in_another_type_gives_an_empty_hand()
    {
        Load();
        // The key is taken by a string. The caller gets a handle without an asset, whereas a new
        // key whose load gives null, as below, gets no handle.
        Assert.Null(counter.Load<Texture>("a", () => null)!.asset);
        Assert.Null(counter.Load<Texture>("b", () => null));
    }

    [Fact]
    public void A_picture_is_held_only_while_it_is_shown()
    {
        const string won = "Images/Interface/pictures/won", bird = "Images/Interface/pictures/bird";
        var picture = SceneObject.ForInterface("Picture").Add<Picture>();
        var loader = picture.Object.Add<KTRRawImageResourceLoader>(made => made.resourceTexture = new(won));
        var first = picture.Sprite;
        Assert.True(first.Exists());

        loader.ChangeTexture(bird);
        stage.RunFor(0.5f);
        Assert.True(picture.Sprite.Exists() && picture.Sprite != first);
        // The old sprite object lives on after the change, but the loader no longer holds it, so
        // loading the same path gives another object.
        Assert.True(first.Exists());
        Assert.NotSame(first, Resources.Load<Sprite>(won));

        // An inactive picture gives up its sprite and loads it again when it becomes active.
        picture.Object.Active = false;
        Assert.Null(picture.Sprite);
        picture.Object.Active = true;
        stage.RunFor(0.5f);
        Assert.True(picture.Sprite.Exists());

        var own = Resources.Load<Sprite>(won)!;
        // A sprite handed over directly is not the loader's to let go, so it stays while the
        // picture is inactive.
        loader.ChangeTexture(own);
        picture.Object.Active = false;
        Assert.Same(own, picture.Sprite);

        loader.ChangeTexture(won);
        picture.Object.Active = true;
        // Destroying the picture must end the hold on the path too, which shows when a later load
        // gives a new sprite.
        picture.Object.Destroy();
        stage.RunFor(0.5f);
        Assert.NotSame(own, Resources.Load<Sprite>(won));
    }

    [Fact]
    public void A_picture_file_that_was_written_again_is_read_again()
    {
        var file = Path.GetTempFileName();
        // The temporary file exists but is empty, so there is no picture to read.
        Assert.Null(KTRFileAssetLoader.LoadTexture(file));
        File.WriteAllBytes(file, new Texture(3, 2).EncodePng());
        // A fixed write time makes sure that the second write has a different one, even if both
        // happen at nearly the same moment.
        File.SetLastWriteTimeUtc(file, new(2026, 1, 1));
        var small = KTRFileAssetLoader.LoadTexture(file)!.asset!;
        File.WriteAllBytes(file, new Texture(4, 2).EncodePng());

        // The picture read first keeps its width of 3, and the file read again gives 4.
        Assert.Equal((3, 4), (small.Width, KTRFileAssetLoader.LoadTexture(file)!.asset!.Width));
        File.Delete(file);
    }

    [Fact]
    public void A_thing_from_a_bundle_is_loaded_once_and_given_back()
    {
        var named = new KTRAssetBundleResourceDefinition<Sprite>("Images/Interface/pictures", "bird");
        var resource = new KTRAssetBundleResource<Sprite>();
        var sprite = resource.GetAsset(named);
        Assert.True(sprite.Exists());
        // Once the asset is held, no definition is needed to get it.
        Assert.Same(sprite, resource.GetAsset(null));

        resource.UnloadIfNeeded();
        stage.RunFor(0.5f);
        Assert.NotSame(sprite, resource.GetAsset(named));
        // A new resource is used, since one that already holds a sprite could answer with that.
        Assert.Null(new KTRAssetBundleResource<Sprite>().GetAsset(named with { resourceName = "none" }));

        var all = KTRAssetBundleAssetLoader.LoadAllAssetsFromBundle<Sprite>(named.assetBundleName)!;
        Assert.Contains(all.asset!, picture => picture.Name == "rays");
        Assert.Null(KTRAssetBundleAssetLoader.LoadAllAssetsFromBundle<Sprite>("Images/None"));
    }

    [Fact]
    public void A_mesh_and_a_pair_follow_the_state_they_stand_for()
    {
        var crown = Icons.Crown.Texture;
        var shared = new Material(ShaderProgram.CutOut);
        // Both slots share one material, so a change to one slot that reached the shared material
        // would show below.
        var mesh = new SceneObject("Mesh").Add<MeshRenderer>(made => made.Materials = [shared, shared]);
        var swapper = mesh.Object.Add<KTRHotSwapMeshRendererMaterial>(made => made.bank = new KTRHotSwapBank<Axis, Texture>((Axis.Vertical, crown)));
        swapper.SwapTo(Axis.Vertical);
        // Index 5 is beyond the two materials and is brought down to 1, the last. The swapped
        // texture must follow to that slot.
        swapper.materialIndex = 5;
        Assert.Equal(1, swapper.materialIndex);
        Assert.Equal(crown, mesh.Materials[1].Texture);
        Assert.Null(shared.Texture);

        var pair = SceneObject.ForInterface("Pair").Add<KTRTextGraphicPair>(made =>
        {
            // The loader and the label are set while the pair is being made, so that both are
            // there when the bank is applied.
            made.image = made.Object.Add<Picture>().Object.Add<KTRRawImageResourceLoader>();
            made.label = SceneObject.ForInterface("Label", made.Object).Add<Label>();
        });
        pair.Object.Add<KTRHotSwapTextGraphicPair>(made => made.bank = new KTRHotSwapBank<Axis, KTRTextGraphicDefinition>(
            (Axis.Vertical, new("Images/Interface/icons/crown", LocKey.KTR.KING)))).SwapTo(Axis.Vertical);
        Assert.Equal("King", pair.label.Text);
        Assert.Equal("crown", pair.Object.Get<Picture>()!.Sprite!.Name);
    }
}
