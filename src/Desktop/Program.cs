Console.WriteLine("Ironwake");
